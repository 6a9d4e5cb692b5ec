namespace Vantor;

/// <summary>Numbers by main, such as how far each has been detected.</summary>
public sealed class MainToFloatDictionary : Dictionary<IMainBehaviour, float>;

public sealed class MainToIntDictionary : Dictionary<IMainBehaviour, int>;
