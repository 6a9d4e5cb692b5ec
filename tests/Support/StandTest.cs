using Game;

namespace Tests;

/// <summary>Tests on a scene of <c>content/Galleries</c>.</summary>
public abstract class StandTest : EngineTest
{
    protected static void Open(string stand)
    {
        TestFiles.Forget();
        RuntimeInitializer.Initialize();
        Scenes.Load("Galleries/" + stand);
        Run(1);
    }

    /// <summary>On the object whose name starts like this; a main appends a number to its name.</summary>
    protected static T Find<T>(string name)
        where T : Component =>
        Scenes.FindComponents<T>(includeInactive: true).First(component => component.Name.StartsWith(name));

    protected static void Press(string button) => Find<Button>(button).Click();

    protected static void Run(float seconds) => Clock.Run(seconds);
}
