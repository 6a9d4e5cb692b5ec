/*
 * Installs authored scene references under typed keys, in list order. The generic base holds the
 * entries and the loop, and the sealed subclasses only fix the key and value types.
 */
namespace Vantor;

public abstract class PointVBOList<TKey, T> : VariableBlackboardOverrider
    where TKey : CustomVariableKey<T>
{
    [Serialized]
    private List<TransformInfo> _transforms = [];

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        // Install logs and skips an entry without a key.
        foreach (var info in _transforms)
            blackboard.Install(info.Key, info.Point);
    }

    public record struct TransformInfo
    {
        [Serialized]
        public TKey? Key;

        [Serialized]
        public T Point;
    }
}

public sealed class TransformVBOList : PointVBOList<TransformCVK, Transform>;

public sealed class RectTransformVBOList : PointVBOList<RectTransformCVK, RectTransform>;
