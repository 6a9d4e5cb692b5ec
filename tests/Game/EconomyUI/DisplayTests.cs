/*
 * Exercises small display components by spawning them from JSON templates or scenes, changing the
 * blackboard variables or signals they watch, and reading back the resulting image, text, button
 * or active state. Launch and Play come first where a run is needed, and variables are then
 * written through the same asset keys that the templates name. Several checks read the result
 * straight after the write with no frame between, so they also require the component to react to
 * the change itself and not at its next update.
 */
using Game;

namespace Tests;

public sealed class DisplayTests : ScreenTest
{
    /// <summary>
    /// Registered as the text asset Test/Keys, which makes each entry loadable below that path, for
    /// example Test/Keys/Current as a floatCVK.
    /// </summary>
    private const string Keys = """
        { "assets": { "Current": "floatCVK", "Min": "floatCVK", "Max": "floatCVK" } }
        """;

    /// <summary>
    /// The range is 100 to 300, so 150 fills (150 - 100) / 200 = 0.25 and 250 fills 0.75; the
    /// inverse case shows one minus that. With lerping, speed 5 times the 0.1 second frame covers
    /// half the way from 0.25 to 0.75, hence 0.5.
    /// </summary>
    [Theory]
    [InlineData("", 0.25f, 0.75f)]
    [InlineData(""", "_inverse": true""", 0.75f, 0.25f)]
    [InlineData(""", "_lerpToValue": true, "_lerpSpeed": 5""", 0.25f, 0.5f)]
    public void Value_display_follows_an_actor_variable_until_it_is_destroyed(string options, float first, float second)
    {
        Launch();
        Play();
        Resources.AddText("Test/Keys", Keys);
        var root = InlineTemplate.Spawn(
            $$"""
            "components": {
                "ConfigurableBlackboard": { "_overriderLocation": ".", "_initializeAtAwake": true }, "MonoActor": { "_vantorVariableBlackboard": "." }, "Image": {},
                "FloatVBOList": { "_variables": [["Test/Keys/Current", 150], ["Test/Keys/Min", 100], ["Test/Keys/Max", 300]] },
                "GameModeActorValueSliderDisplay": {
                    "_actor": ".", "_currentCVK": "Test/Keys/Current", "_minCVK": "Test/Keys/Min", "_maxCVK": "Test/Keys/Max",
                    "_mode": "ImageFill", "_image": "." {{options}} } }
            """
        );
        var image = root.GetComponent<Image>()!;
        var current = Resources.Load<floatCVK>("Test/Keys/Current")!.Get(root.GetComponent<IVariableBlackboard>())!;
        // The length of this frame matters: the lerp case gets its step from 0.1 seconds, and the
        // first value must already be shown without lerping.
        Runtime.Frame(0.1f);
        Assert.Equal(first, image.FillAmount);

        current.Value = 250;
        Assert.Equal(second, image.FillAmount, 0.001f);

        // Destroys only the display and keeps its image, so the fill can still be read. A listener
        // left behind would move it, because 300 is the top of the range.
        DestroyNow(root.GetComponent<GameModeActorValueSliderDisplay>());
        current.Value = 300;
        Assert.Equal(second, image.FillAmount, 0.001f);
    }

    [Fact]
    public void Integer_text_adds_its_offset_and_follows_the_variable()
    {
        SceneOf = _ =>
            Scene(
                """
                "Value": { "components": { "Text": {}, "GameModeBlackboardIntText": {
                    "_prefix": "Day ", "_suffix": "!", "_addition": 1, "_text": ".", "_blackboardKey": "Progress/Blackboard", "_variableKey": "Progress/DaysSinceFirstLaunch" } } }
                """
            );
        Launch();
        Play();
        var text = Scenes.FindComponent<GameModeBlackboardIntText>()!.GetComponent<Text>()!;
        Assert.Equal("Day 1!", text.Value);
        // The addition of 1 applies to each shown value: the untouched variable 0 reads as Day 1,
        // and 4 reads as Day 5.
        GameRun.Variable<intCVK, int>("Progress/DaysSinceFirstLaunch", "Progress/Blackboard").Value = 4;
        Assert.Equal("Day 5!", text.Value);
    }

    [Fact]
    public void Variable_dependent_button_dims_while_false_unless_other_code_controls_it()
    {
        Launch();
        var root = InlineTemplate.Spawn(
            """
            "components": { "Image": { "_color": "#FF0000" }, "Button": {}, "BoolVariableDependentButton": {
                "boolVariableData": "Cave/WasLaunched@Progress/Blackboard", "changeColorOnDisable": true, "images": ["."] } }
            """
        );
        var (button, image) = (root.GetComponent<Button>()!, root.GetComponent<Image>()!);
        var control = root.GetComponent<BoolVariableDependentButton>()!;
        Runtime.Frame(Frame);
        // The flag is still false here, so the button is disabled and the red channel is dimmed
        // from 1 to 0.8.
        Assert.Equal((false, new Color(0.8f, 0, 0)), (button.Interactable, image.Color));

        // While control is given away, a change of the variable must not touch the button. Taking
        // control back has to apply the value missed meanwhile, without another change of the
        // variable.
        control.IsControlling = false;
        GameRun.Variable<boolCVK, bool>("Cave/WasLaunched", "Progress/Blackboard").Value = true;
        Assert.False(button.Interactable);

        control.IsControlling = true;
        Assert.Equal((true, new Color(1, 0, 0)), (button.Interactable, image.Color));
    }

    [Fact]
    public void Objects_follow_the_phases_of_a_run_and_a_flag_until_it_ends()
    {
        SceneOf = _ =>
            Scene(
                """
                "Switches": {
                    "components": {
                        "EnableOnGameContinue": { "EnableObjects": ["./UntilStop"] }, "EnableOnGameEnd": { "enableObject": "./FromEnd" },
                        "JoystickCanvasController": { "CaveSceneOpened": "Cave/WasLaunched@Progress/Blackboard", "JoystickCanvasGO": "./Stick" } },
                    "children": {
                        "UntilStart": { "components": { "DisableOnGameStart": {} } }, "UntilStop": { "components": { "DisableOnGameStop": {} } },
                        "UntilEnd": { "components": { "DisableOnGameEnd": {} } }, "FromEnd": { "active": false }, "Stick": {} } }
                """
            );
        Launch();
        var root = Scenes.FindComponent<JoystickCanvasController>()!.Transform;
        var flag = GameRun.Variable<boolCVK, bool>("Cave/WasLaunched", "Progress/Blackboard");
        // Lists the names of the active children in child order, so each expected string states
        // the whole set and not just the object that changed.
        string Active() => string.Join(' ', root.Children.Where(c => c.SceneObject.ActiveSelf).Select(c => c.Name));

        Play();
        Assert.Equal("UntilStop UntilEnd Stick", Active());

        // The flag hides Stick and the stop request hides UntilStop, so one check covers two
        // independent causes.
        flag.Value = true;
        Raise("GameMode/RequestStop");
        Run(0.2f);
        Assert.Equal("UntilEnd", Active());

        // Continuing brings back UntilStop, which EnableOnGameContinue lists. Stick stays hidden
        // because its flag is still true.
        Raise("GameMode/RequestContinue");
        Run(0.2f);
        Assert.Equal("UntilStop UntilEnd", Active());

        Win();
        // Clearing the flag would show Stick during a run; after the win it must have no effect.
        flag.Value = false;
        Assert.Equal("FromEnd", Active());
    }

    [Fact]
    public void Gameplay_panel_closes_only_after_an_uninterrupted_delay()
    {
        Launch();
        var requests = new List<string>();
        Resources.Load<PanelRequestSignalContainer>("Panels/Close")!.Register(request => requests.Add($"{request}"));
        var state = InlineTemplate
            .Spawn(
                """ "components": { "RQGameplayPanelHandling": { "_closeRequest": "Panels/Close", "_gameplayKey": "Panels/Store", "_timeToClose": 1 } }"""
            )
            .GetComponent<RQGameplayPanelHandling>()!;
        // Leaving and entering again restarts the one-second delay. Without the restart, 0.7 + 0.7
        // seconds would already have closed the panel; with it, the request comes only once the
        // second stay reaches 0.7 + 0.5 = 1.2 seconds.
        state.CheckoutEnter(Mind);
        Run(0.7f);
        state.CheckoutExit();
        state.CheckoutEnter(Mind);
        Run(0.7f);
        Assert.Empty(requests);
        Run(0.5f);
        Assert.Equal(["Store"], requests);
    }
}
