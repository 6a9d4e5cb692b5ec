using System.IO;
using Game;

namespace Tests;

[Trait("Speed", "Slow")]
public sealed class GalleryScenesTests : EngineTest
{
    public static TheoryData<string> Galleries =>
        [
            .. Directory
                .GetFiles(Resources.Folder, "*.json", SearchOption.AllDirectories)
                .Where(file => Path.GetFileName(Path.GetDirectoryName(file)) == "Galleries")
                .Select(file => "Galleries/" + Path.GetFileNameWithoutExtension(file))
                .Order(),
        ];

    [Theory(SkipTestWithoutData = true), MemberData(nameof(Galleries))]
    public void Every_stand_runs_and_its_buttons_work_without_errors(string scene)
    {
        TestFiles.Forget();
        RuntimeInitializer.Initialize();
        Scenes.Load(scene);
        Run(2);
        // A stand that is a level waits for the player to start it.
        GameRun.Raise("GameMode/RequestStart");
        var stands = Scenes.FindComponents<Pages>().Find(pages => pages.Name == "Stands");
        for (var stand = 0; stand < (stands?.Transform.ChildCount ?? 1) && (stands is null || Alive(stands)); stand++)
        {
            stands?.Open = stand;
            Run(3);
            foreach (var button in Scenes.FindComponents<Button>())
                if (Alive(button) && button.IsActiveAndEnabled && button.Transform.Parent?.Name == "Actions")
                {
                    button.Click();
                    Run(1);
                }
        }
    }
}
