using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Helpers for traversing a main's chain of users and for finding an object's actor and blackboard.</summary>
public static class VMainExtension
{
    /// <summary>Returns the last main in the chain of users, or the main itself if it has no user.</summary>
    public static IMainBehaviour GetFinalUser(IMainBehaviour startingMain) =>
        Chain.Last(startingMain, MainAddress.User);

    /// <summary>
    /// Finds the user at the given depth. If the chain is too short, returns false with its last main in
    /// <paramref name="finalMain"/>.
    /// </summary>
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

    /// <summary>Moves up one user and returns the remaining depth.</summary>
    public static int GetUserAndIncreaseDepth(
        IMainBehaviour startingMain,
        int currentDepth,
        out IMainBehaviour? newMain
    )
    {
        newMain = MainAddress.User(startingMain);
        return newMain is null ? currentDepth : currentDepth - 1;
    }

    /// <summary>Returns the main's own blackboard, or the one on its object if it owns none.</summary>
    public static IVariableBlackboard? GetBlackboard(this IMainBehaviour? mainBehaviour) =>
        mainBehaviour.MainBlackboard();

    /// <summary>Returns the actor on the object, or the target of its <see cref="ActorPointer"/>.</summary>
    public static IActor? GetActor(this SceneObject sceneObject) =>
        sceneObject.GetComponent<IActor>() ?? sceneObject.GetComponent<ActorPointer>()?.Actor;

    public static IActor? GetActor(this Component component) => component.SceneObject.GetActor();

    /// <summary>Finds the object's actor if its <see cref="TagContainer"/> has the tag.</summary>
    public static bool GetActorIfValidDetectionObject(
        this SceneObject detectionObject,
        string tag,
        [NotNullWhen(true)] out IActor? actor
    )
    {
        actor = detectionObject.GetComponent<TagContainer>()?.Contains(tag) == true ? detectionObject.GetActor() : null;
        return actor is not null;
    }

    /// <summary>
    /// Finds the object's actor if its tags match the list. An object without a <see cref="TagContainer"/> never
    /// matches.
    /// </summary>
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

/// <summary>How a list of tags is matched against an object's tags.</summary>
public enum ListTagValidationMode
{
    MustContainAll,
    AnyContain,
    MustNotContainAny,
    MustNotContainAll,
}
