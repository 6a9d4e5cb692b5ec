namespace Vantor;

/// <summary>What became of an advertisement.</summary>
public record struct AdEventArgs(string AdUnitID, string Placement, string RequestTag, int ErrorCode, string Network);

/// <summary>Asks for an advertisement to be shown.</summary>
public record struct AdRequestArgs(
    bool OverrideAdUnit,
    string OverridingAdUnitID,
    string Placement,
    string RequestTag,
    Dictionary<string, string>? ParameterDictionary
);
