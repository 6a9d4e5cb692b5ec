namespace Vantor;

public abstract class BaseActionKey : DataAsset;
