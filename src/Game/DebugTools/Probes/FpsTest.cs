/*
 * Pairs each scene part with a light and flips both through one shared helper. The part's own
 * active flag is the only state, so the light is set from it and not toggled separately.
 */
namespace Game;

/// <summary>Toggles parts of a scene, each with an indicator light, to measure their frame cost.</summary>
public sealed class FpsTest : Component
{
    [Serialized]
    private SceneObject? ParticleCamera;

    [Serialized]
    private SceneObject? light1;

    [Serialized]
    private SceneObject? Buildings;

    [Serialized]
    private SceneObject? light2;

    [Serialized]
    private SceneObject? LayoutCanvas;

    [Serialized]
    private SceneObject? light3;

    [Serialized]
    private SceneObject? CaveSceneModel;

    [Serialized]
    private SceneObject? light4;

    public void ToggleParticleCamera() => Toggle(ParticleCamera, light1);

    public void ToggleBuildings() => Toggle(Buildings, light2);

    public void ToggleLayoutCanvas() => Toggle(LayoutCanvas, light3);

    public void ToggleCaveSceneModel() => Toggle(CaveSceneModel, light4);

    private static void Toggle(SceneObject? part, SceneObject? light)
    {
        // An inactive part gives true and an active one false. A missing part also gives false, so
        // its light goes off.
        var isOn = part is { ActiveSelf: false };
        part?.SetActive(isOn);
        light?.SetActive(isOn);
    }
}
