/*
 * Holds one serialized key and value, with a closed version for scene objects.
 */
namespace Vantor;

public class Pair<TKey, TValue>
{
    [Serialized]
    public TKey Key;

    [Serialized]
    public TValue Value;
}

public class SceneObjectStringPair : Pair<string, List<SceneObject>>;
