namespace Game;

/// <summary>Keeps a spine's aimed transform horizontal, while its solver aims at the target's height.</summary>
public sealed class SpineAimIKHorizontalAim : Component, IAfterFrameTick
{
    [Serialized]
    private Transform _aimTarget;

    [Serialized]
    private AimIK _aimIK;

    void IAfterFrameTick.AfterFrameTick()
    {
        if (!Alive(_aimTarget) || _aimIK.AimTransform is not { } aimed)
            return;
        aimed.Rotation = MathUtil.LookRotation((_aimTarget.Position - aimed.Position) with { Y = 0 });
        _aimIK.TargetPosition = _aimIK.TargetPosition with { Y = _aimTarget.Position.Y };
    }
}
