using System.Collections;

namespace Game;

/// <summary>Scales its object up from zero whenever it is enabled.</summary>
public sealed class DoScaleExpandIntro : Component
{
    [Serialized]
    private Ease _easeType = Ease.OutQuad;

    /// <summary>In seconds.</summary>
    [Serialized]
    private float CompleteDuration;

    /// <summary>Seconds before the expansion starts.</summary>
    [Serialized]
    private float WithDelay;

    /// <summary>Expand from zero width; without it nothing happens.</summary>
    [Serialized]
    private bool x;

    /// <summary>Also expand from zero height.</summary>
    [Serialized]
    private bool y;

    private Vector3 initScale;
    private Tween? sequence;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        VDebug.Log($"{Name} Enabled");
        initScale = Transform.LocalScale;
        if (!x)
            return;
        Transform.LocalScale = new Vector3(0, y ? 0 : initScale.Y, initScale.Z);
        StartRoutine(Expand());
    }

    protected override void WhenDisabled()
    {
        StopAllRoutines();
        sequence?.Stop();
        Transform.LocalScale = initScale;
        base.WhenDisabled();
    }

    private IEnumerator Expand()
    {
        yield return null;
        yield return Yielders.Get(WithDelay);
        if (y)
            Log.Info("scale up");
        sequence = Tweens.Scale(Transform, initScale, CompleteDuration).Ease(_easeType);
    }
}
