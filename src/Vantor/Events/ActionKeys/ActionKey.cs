namespace Vantor;

/// <summary>Names an action without argument.</summary>
public class ActionKey : BaseActionKey;
