/*
 * Shows whether menus still cost frame time once they have been opened and closed. Run does both
 * with the store and the settings in a started level, then compares frames with the menus' common
 * parent active and inactive. It finds that parent through RocketShopHandler.Instance, which must
 * be set by then.
 */
using Game;

namespace Bench;

/// <summary>The frame cost of closed menus.</summary>
internal static class MenuBench
{
    private const int Frames = 200;

    public static void Run()
    {
        Runtime.Reset();
        FightBench.Begin("Levels/01FirstSteps");
        foreach (var name in (string[])["Panels/Store", "Panels/Settings"])
        foreach (var channel in (string[])["Panels/Open", "Panels/Close"])
        {
            Resources
                .Load<PanelRequestSignalContainer>(channel)!
                .Raise(new() { PanelKey = Resources.Load<UIPanelKey>(name) });
            // 200 frames, over three seconds of game time, give each request time to finish before
            // the next.
            RunFrames();
        }
        var menus = RocketShopHandler.Instance!.Transform.Parent!.SceneObject;
        Comparison.Run(
            "a level's frame after store and settings were closed",
            () => RunWith(menus, isActive: true),
            "the same without any menus",
            () => RunWith(menus, isActive: false),
            Frames,
            limit: 1.05,
            allocates: true,
            samples: 101
        );
        Runtime.Reset();
    }

    private static void RunWith(SceneObject menus, bool isActive)
    {
        // Set on each call, because both sides share the one level.
        menus.SetActive(isActive);
        RunFrames();
    }

    private static void RunFrames()
    {
        for (var i = 0; i < Frames; i++)
            Runtime.Frame(1 / 60f);
    }
}
