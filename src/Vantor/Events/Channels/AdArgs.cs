namespace Vantor;

/// <summary>Arguments of an ad life cycle event.</summary>
public record struct AdEventArgs(string AdUnitID, string Placement, string RequestTag, int ErrorCode, string Network);

/// <summary>Requests that an ad be shown.</summary>
public record struct AdRequestArgs(
    [field: Serialized] bool OverrideAdUnit,
    [field: Serialized] string OverridingAdUnitID,
    [field: Serialized] string Placement,
    [field: Serialized] string RequestTag,
    [field: Serialized] Dictionary<string, string>? ParameterDictionary
);
