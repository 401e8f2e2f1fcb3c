/** Commands that go to no single component. Those of a component stand in its file in `families`. */
export * from './appCommand';
export * from './manageLinkedDevices';
export * from './manageRecipe';
export * from './manageRoom';
export * from './manageScene';
export * from './manageShareAccounts';
export * from './manageSite';
export * from './manageTemp';
export * from './scenePins';
