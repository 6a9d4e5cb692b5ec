namespace Vantor;

/// <summary>What happens to the open member of a toggleable group when another one is requested.</summary>
[Flags]
public enum OtherToggleableGroupHandling
{
    None = 0,
    WaitForOtherDisappear = 1,
    OtherClosesImmediately = 2,
}

/// <summary>Asks a toggleable group to open or close the member with this id.</summary>
public record struct ToggleableRequestArgs(
    [field: Serialized] string MainID,
    [field: Serialized] OtherToggleableGroupHandling OtherHandling = OtherToggleableGroupHandling.None
);
