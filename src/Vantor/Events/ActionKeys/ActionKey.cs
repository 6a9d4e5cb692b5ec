namespace Vantor;

/// <summary>Identifies an action without arguments.</summary>
public class ActionKey : BaseActionKey;
