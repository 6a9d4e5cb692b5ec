namespace Vantor;

/// <summary>What changed between two casts of a <see cref="RaycastDetector"/>.</summary>
public record struct RaycastExtraArgs(
    Transform? EnteredTarget,
    Transform? ExitedTarget,
    bool IsEnterAny,
    bool IsExitAll
)
{
    public readonly bool IsEnterTarget => EnteredTarget is not null;

    public readonly bool IsExitTarget => ExitedTarget is not null;
}
