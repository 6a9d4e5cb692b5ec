/*
 * Times lookups of 50 keys in a blackboard against the same lookups in a plain dictionary. Run
 * puts the same variable objects under the same keys on both sides, then hands two loops to
 * Comparison.Run, which divides their times by Uses. Both loops cycle through the keys, so one
 * call looks up each key 20 times.
 */
namespace Bench;

/// <summary>The overhead of a blackboard lookup over a single dictionary access.</summary>
internal static class BlackboardBench
{
    private const int Uses = 1000;

    /// <summary>
    /// Both loops store their result here, so that the JIT cannot drop a lookup as unused.
    /// </summary>
    private static IVariable<float>? _found;

    public static void Run()
    {
        Runtime.Reset();
        IVariableBlackboard board = new SceneObject("Board").AddComponent<ConfigurableBlackboard>();
        var map = new Dictionary<IVariableKeyProvider, IVariable>();
        var keys = new floatCVK[50];
        for (var i = 0; i < keys.Length; i++)
        {
            keys[i] = new floatCVK();
            var variable = new FloatVariable();
            map.Add(keys[i], variable);
            ((ConfigurableBlackboard)board).Dictionary.Add(keys[i], variable);
        }
        Comparison.Run(
            "a variable from a blackboard by key",
            () =>
            {
                for (var i = 0; i < Uses; i++)
                    _found = board.Get(keys[i % keys.Length], false);
            },
            "a dictionary access by the same key",
            () =>
            {
                for (var i = 0; i < Uses; i++)
                    _found = map.TryGetValue(keys[i % keys.Length], out var variable)
                        ? variable as IVariable<float>
                        : null;
            },
            Uses,
            1.5
        );
    }
}
