/*
 * Registers for the launch event during preparation and unregisters on destruction. The event
 * calls ChangeSkybox, which replaces the global sky and fog and keeps the sky's material. While
 * the switch is on, FrameTick eases the offset toward its goal and writes it to that material;
 * before the first sky change there is no material, and only the number moves.
 */
using System.Collections;

namespace Game;

/// <summary>Changes sky and fog when the rocket launches, and can scroll the new sky.</summary>
public sealed class TestSkyboxMaterial : DirezizApplicationBehaviour, IFrameTick
{
    private const string OffsetName = "_SkyboxOffset";
    private const float OffsetGoal = -0.6f;
    private const float SecondsToScroll = 10;

    /// <summary>The sky after the launch.</summary>
    [Serialized]
    public Material? SkyBox1;

    [Serialized]
    public Color FogColor;

    [Serialized]
    public float FogEnd;

    [Serialized]
    public float FogStart;

    /// <summary>Whether the sky scrolls.</summary>
    [Serialized]
    public bool ChangeSkyBoxProperty;

    /// <summary>The current scroll offset.</summary>
    [Serialized]
    public float Offset;

    [Serialized]
    public float SkyboxStartOffset;

    /// <summary>Fraction of the remaining offset covered per second.</summary>
    [Serialized]
    public float ScrollSpeed;

    [Serialized]
    private EventSignalContainer? _rocketLaunchEvent;

    private Material? _skyBoxMat;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        _rocketLaunchEvent?.Register(ChangeSkybox);
    }

    public void FrameTick()
    {
        if (!ChangeSkyBoxProperty)
            return;
        // Covers a share of what remains, so the scroll slows near the goal: from 0, with a speed
        // of 0.5 and a frame of 0.02 s, the step is 0.01 * -0.6 = -0.006.
        Offset = MathUtil.Lerp(Offset, OffsetGoal, ScrollSpeed * Time.Delta);
        _skyBoxMat?.SetFloat(OffsetName, Offset);
    }

    public void ChangeSkybox()
    {
        Lighting.Skybox = SkyBox1;
        Lighting.FogColor = FogColor;
        Lighting.FogMode = FogMode.Linear;
        Lighting.FogEnd = FogEnd;
        Lighting.FogStart = FogStart;
        _skyBoxMat = Lighting.Skybox;
        _skyBoxMat?.SetFloat(OffsetName, SkyboxStartOffset);
    }

    public void TestScroll()
    {
        ChangeSkyBoxProperty = true;
        // ChangeSkybox writes the start value only to the material, so without this the next frame
        // would go on from the old offset.
        Offset = SkyboxStartOffset;
        ChangeSkybox();
    }

    public IEnumerator StartScrollingSkyBox()
    {
        yield return Wait.Seconds(SecondsToScroll);
        ChangeSkyBoxProperty = true;
    }

    protected override void WhenDestroyed()
    {
        _rocketLaunchEvent?.Unregister(ChangeSkybox);
        base.WhenDestroyed();
    }
}
