namespace Vantor;

/// <summary>How the open member of a toggleable group is closed when another one is requested.</summary>
[Flags]
public enum OtherToggleableGroupHandling
{
    None = 0,
    WaitForOtherDisappear = 1,
    OtherClosesImmediately = 2,
}

/// <summary>Requests that a toggleable group open or close the member with this ID.</summary>
public record struct ToggleableRequestArgs(
    [field: Serialized] string MainID,
    [field: Serialized] OtherToggleableGroupHandling OtherHandling = OtherToggleableGroupHandling.None
);
