using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Walks from a main to the mains that use it, and finds the actor and the blackboard behind an object.</summary>
public static class VMainExtension
{
    /// <summary>The last main of the chain of users; the main itself when nobody uses it.</summary>
    public static IMainBehaviour GetFinalUser(IMainBehaviour startingMain) =>
        Chain.Last(startingMain, MainAddress.User);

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
        while (depth > 0)
        {
            depth = GetUserAndIncreaseDepth(finalMain, depth, out depthMain);
            if (depthMain is null)
                return false;
            finalMain = depthMain;
        }
        return true;
    }

    /// <summary>Goes up one user, and answers how many are left to go.</summary>
    public static int GetUserAndIncreaseDepth(
        IMainBehaviour startingMain,
        int currentDepth,
        out IMainBehaviour? newMain
    )
    {
        newMain = MainAddress.User(startingMain);
        return newMain is null ? currentDepth : currentDepth - 1;
    }

    /// <summary>A main's own blackboard, or the one on its object when it owns none.</summary>
    public static IVariableBlackboard? GetBlackboard(this IMainBehaviour? mainBehaviour) =>
        mainBehaviour.MainBlackboard();

    /// <summary>The actor on the object, or the one that its pointer names.</summary>
    public static IActor? GetActor(this SceneObject sceneObject) =>
        sceneObject.GetComponent<IActor>() ?? sceneObject.GetComponent<ActorPointer>()?.Actor;

    public static IActor? GetActor(this Component component) => component.SceneObject.GetActor();

    /// <summary>The actor behind an object whose <see cref="TagContainer"/> holds the tag.</summary>
    public static bool GetActorIfValidDetectionObject(
        this SceneObject detectionObject,
        string tag,
        [NotNullWhen(true)] out IActor? actor
    )
    {
        actor = detectionObject.GetComponent<TagContainer>()?.Contains(tag) == true ? detectionObject.GetActor() : null;
        return actor is not null;
    }

    /// <summary>As above for several tags; an object without a <see cref="TagContainer"/> never passes.</summary>
    public static bool GetActorIfValidDetectionObject(
        this SceneObject detectionObject,
        List<string> tags,
        [NotNullWhen(true)] out IActor? actor,
        ListTagValidationMode mode
    )
    {
        actor =
            detectionObject.GetComponent<TagContainer>() is { } container && Passes(container, tags, mode)
                ? detectionObject.GetActor()
                : null;
        return actor is not null;
    }

    private static bool Passes(TagContainer container, List<string> tags, ListTagValidationMode mode) =>
        mode switch
        {
            ListTagValidationMode.MustContainAll => tags.TrueForAll(container.Contains),
            ListTagValidationMode.AnyContain => tags.Exists(container.Contains),
            ListTagValidationMode.MustNotContainAny => !tags.Exists(container.Contains),
            _ => !tags.TrueForAll(container.Contains),
        };
}

/// <summary>How a list of tags is held against those of an object.</summary>
public enum ListTagValidationMode
{
    MustContainAll,
    AnyContain,
    MustNotContainAny,
    MustNotContainAll,
}
