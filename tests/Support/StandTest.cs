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

    /// <summary>
    /// Finds a component by the prefix of its object's name, since a main appends a number to its name.
    /// </summary>
    protected static T Find<T>(string name)
        where T : Component =>
        Scenes.FindComponents<T>(includeInactive: true).First(component => component.Name.StartsWith(name));

    protected static void Press(string button) => Find<Button>(button).Click();

    protected static void Run(float seconds) => Clock.Run(seconds);
}
