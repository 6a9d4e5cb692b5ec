/*
 * Checks that lighting set up by a level component and by a skybox component arrives in the static
 * Lighting state. One test instantiates two text templates in turn, the other wires a skybox
 * component to an event signal and raises it. Lighting outlives the object that wrote to it, so
 * the order of the steps decides what the assertions see.
 */
using Game;

namespace Tests;

public sealed class SkyTests : EngineTest
{
    [Fact]
    public void Level_applies_its_lighting_and_a_shared_configuration_keeps_the_previous_fog()
    {
        Resources.AddText(
            "Test/Dusk",
            """
            { "template": { "components": { "LevelLightingKeeper": {
                "AmbientLight": "#FF0000", "AmbientMode": "Flat", "Fog": true, "FogColor": "#00FF00", "FogEndDistance": 40
            } } } }
            """
        );
        Resources.AddText(
            "Test/Shared",
            """
            { "template": { "components": { "LevelLightingKeeper": {
                "UseConfiguration": true, "FogColor": "#0000FF",
                "LightConfiguration": { "AmbientLight": "#FFFFFF", "AmbientIntensity": 0.5, "Fog": true }
            } } } }
            """
        );
        Instantiate(Resources.Load<SceneObject>("Test/Dusk")!);
        Assert.Equal((new Color(1, 0, 0), AmbientMode.Flat), (Lighting.AmbientLight, Lighting.AmbientMode));

        // With UseConfiguration set, the light comes from the nested LightConfiguration. The blue
        // FogColor beside it is not applied, so green and 40 from the first template must remain.
        Instantiate(Resources.Load<SceneObject>("Test/Shared")!);
        Assert.Equal((Color.White, 0.5f), (Lighting.AmbientLight, Lighting.AmbientIntensity));
        Assert.Equal((new Color(0, 1, 0), 40f), (Lighting.FogColor, Lighting.FogEnd));
    }

    [Fact]
    public void Rocket_launch_changes_the_sky_which_scrolls_only_on_request()
    {
        var launch = new EventSignalContainer();
        var sky = new SceneObject("sky").AddComponent<TestSkyboxMaterial>();
        Authored.With(sky, "_rocketLaunchEvent", launch);
        (sky.SkyBox1, sky.SkyboxStartOffset, sky.ScrollSpeed, sky.FogEnd) = (new Material(), 0.4f, 1, 50);
        sky.OnApplicationPrepare(false);
        launch.Raise();
        Runtime.Frame(0.1f);
        Assert.Same(sky.SkyBox1, Lighting.Skybox);
        Assert.Equal((FogMode.Linear, 50), (Lighting.FogMode, Lighting.FogEnd));
        // A frame of 0.1 s has passed at speed 1, yet the offset is still the start value.
        Assert.Equal(0.4f, sky.SkyBox1.GetFloat("_SkyboxOffset"));

        sky.TestScroll();
        Runtime.Frame(0.1f);
        // One requested scroll step: 0.4 - 1 * 0.1 = 0.3.
        Assert.Equal(0.3f, sky.SkyBox1.GetFloat("_SkyboxOffset"), 0.0001);

        DestroyNow(sky);
        Lighting.Skybox = null;
        // The skybox was cleared first, so a destroyed component that still listened would show up
        // here.
        launch.Raise();
        Assert.Null(Lighting.Skybox);
        ExpectError("There is no DirezizApplicationBehaviourController");
    }
}
