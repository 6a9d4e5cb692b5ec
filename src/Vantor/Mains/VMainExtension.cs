namespace Vantor;

/// <summary>Walks from a main to the mains that use it.</summary>
public static class VMainExtension
{
    /// <summary>The last main of the chain of users; the main itself when nobody uses it.</summary>
    public static IMainBehaviour GetFinalUser(IMainBehaviour startingMain)
    {
        var last = startingMain;
        // Users in a ring have no last one: the walk ends before it comes round.
        while (UserOf(last) is { } user && !IsOnWay(startingMain, last, user))
            last = user;
        return last;
    }

    /// <summary>Goes up that many users. On a chain that is too short, <paramref name="finalMain"/> is its last main.</summary>
    public static bool GetUserAtDepth(
        IMainBehaviour startingMain,
        int depth,
        out IMainBehaviour? depthMain,
        out IMainBehaviour finalMain
    )
    {
        depthMain = finalMain = startingMain;
        if (depth < 0)
            return false;
        for (; depth > 0; depth--)
        {
            depthMain = UserOf(finalMain);
            if (depthMain is null)
                return false;
            finalMain = depthMain;
        }
        return true;
    }

    private static bool IsOnWay(IMainBehaviour start, IMainBehaviour end, IMainBehaviour sought)
    {
        for (var main = start; ; main = UserOf(main)!)
        {
            if (main == sought)
                return true;
            if (main == end)
                return false;
        }
    }

    private static IMainBehaviour? UserOf(IMainBehaviour main) => main.TryGetDataSet<VantMainUsedMainDataSet>()?.User;
}
