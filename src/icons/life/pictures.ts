/** Icons that show one picture in the colour of their style. */
import { plain } from './kinds';
import { vectorImages as images } from './vectorImages';

// Marks and actions
export const IconAddNew = plain(images.plus);
export const IconBin = plain(images.bin);
export const IconCalculator = plain(images.calculator);
export const IconCalendar = plain(images.calendar);
export const IconCharts = plain(images.charts);
export const IconChevronDown = plain(images.chevrondown);
export const IconChevronUp = plain(images.chevronup);
export const IconClose = plain(images.close);
/**
 * Not the chevron: `IconChevronDown` has that. To the sides it is different, as `IconLeft` and
 * `IconRight` do show chevrons.
 */
export const IconDown = plain(images.down);
export const IconFullScreen = plain(images.fullscreen);
export const IconGear = plain(images.cog);
export const IconInfo = plain(images.info);
export const IconLeft = plain(images.chevronleft);
export const IconPencil = plain(images.pencil);
export const IconPin = plain(images.pin);
/**
 * The Minus control of `IconQuickControl` shows this picture too, in white or colour as its square
 * decides.
 */
export const IconMinus = plain(images.minus);
/**
 * Draws the same picture as `IconAddNew`. The two names let callers say what they mean, but a
 * change to `images.plus` reaches both.
 */
export const IconPlus = plain(images.plus);
export const IconQrcode = plain(images.qrcode);
export const IconRight = plain(images.chevronright);
export const IconRun = plain(images.run);
export const IconScrollable = plain(images.reorder);
export const IconSearch = plain(images.search);
export const IconSearchAddress = plain(images.searchaddress);
export const IconTag = plain(images.tag);
export const IconThumb = plain(images.thumb);
export const IconTick = plain(images.tick);
export const IconUp = plain(images.up);
/**
 * Despite the name, no colour is fixed here. `IconWarning` is the one that takes the theme's
 * `dangerColor` for the same picture.
 */
export const IconWarningWithColor = plain(images.warning);

// Navigation and menu
export const IconBell = plain(images.bell);
export const IconBook = plain(images.book);
export const IconDemoMode = plain(images.demo);
export const IconNaviCategory = plain(images.categories);
export const IconNaviHome = plain(images.home);
export const IconNaviMenu = plain(images.menu);
export const IconNaviRoom = plain(images.rooms);
export const IconRecipe = plain(images.recipe);
/**
 * Recipes use this picture as well, for scenes and for "All On" and "All Off".
 */
export const IconScene = plain(images.scene);
export const IconTheme = plain(images.theme);

// People and account
export const IconAward = plain(images.award);
export const IconDoctor = plain(images.doctor);
/**
 * Also the face of the Email action in recipes, there on an orangered badge.
 */
export const IconEmail = plain(images.email);
export const IconEye = plain(images.eye);
export const IconFace = plain(images.face);
export const IconGift = plain(images.gift);
export const IconHomeInvitation = plain(images.invitehome);
export const IconHomeUser = plain(images.homeuser);
export const IconInstaller = plain(images.installer);
export const IconMessage = plain(images.message);
export const IconPassword = plain(images.password);
export const IconRocket = plain(images.rocket);
export const IconUser = plain(images.user);
export const IconWorkforce = plain(images.workforce);

// Climate and air
export const IconConstantZone = plain(images.zonedamper, 'dc', true);
/**
 * The plain sun; the sun that comes up is `IconSunRise`.
 */
export const IconFine = plain(images.sun);
export const IconMoon = plain(images.moon);
export const IconOutdoorUnit = plain(images.outdoorunit);
/**
 * Recipes mark precipitation with `images.rainy` instead, so a change here leaves their badge as
 * it is.
 */
export const IconRain = plain(images.pouring);
/**
 * Clouds stand for the weather here, while the weather badges of recipes use `images.wx`.
 */
export const IconWeather = plain(images.clouds);
export const IconSaveMoney = plain(images.savemoney);
export const IconSleeptimer = plain(images.sleeptimer);
/**
 * `IconAccelerator` borrows this picture for speed level 0, so it has to make sense there too.
 */
export const IconSunRise = plain(images.sunrise);
export const IconSunSet = plain(images.sunset);
export const IconTempSensor = plain(images.tempsensor);
/**
 * One picture holds the dampers of both kinds of zone: `d` is this one, `dc` that of
 * `IconConstantZone`. `IconZoneMode` chooses between the same layers while a zone is open, so
 * renaming a layer means changing all three.
 */
export const IconZone = plain(images.zonedamper, 'd', true);

// Devices and hubs
export const IconActivity = plain(images.activity);
/**
 * `IconBatt` switches to this picture when the charge is "flat".
 */
export const IconBattWarn = plain(images.battwarn);
export const IconBright = plain(images.bright);
export const IconDevice = plain(images.device);
export const IconDiverter = plain(images.diverter);
/**
 * `IconShuffle` runs through this icon, `IconFlower` and `IconSecurity` among its devices, and
 * hands each of them a size and a grey colour in `style`.
 */
export const IconDoor = plain(images.door);
export const IconEffects = plain(images.effects);
export const IconFillWater = plain(images.fillwater);
export const IconFlower = plain(images.flower);
export const IconHub = plain(images.hub);
/**
 * In recipes this picture stands for the power monitor.
 */
export const IconMonitor = plain(images.monitor);
export const IconPair = plain(images.pair);
export const IconPower = plain(images.power);
/**
 * The outline of a bolt has its filled twin in `IconPowerBoltSolid`. Recipes use this one for
 * daily and instant power.
 */
export const IconPowerBolt = plain(images.bolt);
export const IconPowerBoltSolid = plain(images.boltsolid);
export const IconRabbit = plain(images.rabbit);
export const IconReedSensor = plain(images.reedsensor);
export const IconRouter = plain(images.router);
export const IconTablet = plain(images.tablet);
export const IconTurtle = plain(images.turtle);
export const IconWallSwitch = plain(images.wallswitch);
export const IconWifi = plain(images.wifi);

// Security, cameras and media
export const IconBackward = plain(images.playward, 'dback', true);
export const IconCamera = plain(images.camera);
/**
 * Both directions live in one picture: without a layer named, this is the forward one, and
 * `IconBackward` asks for `dback`.
 */
export const IconForward = plain(images.playward);
/**
 * The Camera badge of recipes shows this indoor model, not the picture of `IconCamera`.
 */
export const IconIndoorCam = plain(images.indoorcam);
export const IconMicrophone = plain(images.microphone);
export const IconMotion = plain(images.motion);
export const IconPause = plain(images.pause);
export const IconPlay = plain(images.play);
export const IconRecord = plain(images.record);
export const IconSecurity = plain(images.cctv);
export const IconSoundWave = plain(images.soundwave);
export const IconSpeaker = plain(images.speaker);
export const IconStop = plain(images.stop, 'd', true);
/**
 * Recipes show it for the word Ring.
 */
export const IconVideoDoorbell = plain(images.videodoorbell);

// Recipes
export const IconAskMe = plain(images.askme);
/**
 * The Time badge of recipes has the same clock.
 */
export const IconClock = plain(images.clock);
