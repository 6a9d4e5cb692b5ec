namespace Vantor;

/// <summary>An object that enters or exits a detector.</summary>
public readonly record struct EnterExitDetectedInfo(
    List<string>? StringArgs,
    SceneObject Detected,
    TagContainer? DetectedTagContainer
)
{
    public bool HasStringArgs => StringArgs is not null;

    public static EnterExitDetectedInfo Of(SceneObject detected) =>
        new(null, detected, detected.GetComponent<TagContainer>());
}

/// <summary>An actor, and the object through which it enters or exits a detector.</summary>
public readonly record struct EnterExitDetectedActorInfo(
    IActor Actor,
    TagContainer? DetectionContainer,
    SceneObject DetectionObject
);

/// <summary>For each actor, one record for every object of it that has entered and not yet exited.</summary>
public sealed class DetectedActorDictionary : Dictionary<IActor, List<EnterExitDetectedActorInfo>>;
