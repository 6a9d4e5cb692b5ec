/*
 * Goes through the listed keys and overwrites a variable when the provider has a value for it that
 * converts to the key's type. A variable without a usable remote value is left as it was, but
 * still gets its debug option. The dimensions are sent after the loop, so they carry the loaded
 * values.
 */
namespace Game;

/// <summary>Loads variables by their key ids and reports up to three variables as analytics dimensions.</summary>
public class DirectQuellnetRemoteDataContainer : TamskRemoteDataContainerMono
{
    [Serialized]
    private List<VarFieldRef> _remoteDataKeys = [];

    [Serialized]
    private BlackboardKey? _dimension01BBKey;

    [Serialized]
    private CustomVariableKey? _dimension01;

    [Serialized]
    private BlackboardKey? _dimension02BBKey;

    [Serialized]
    private CustomVariableKey? _dimension02;

    [Serialized]
    private BlackboardKey? _dimension03BBKey;

    [Serialized]
    private CustomVariableKey? _dimension03;

    private readonly DirectQuellnetRemoteDataProvider _remoteDataProvider = new();

    public override bool Loads(string remoteName) => _remoteDataKeys.Exists(entry => entry.Key?.ID == remoteName);

    public override void LoadRemoteData()
    {
        Log.Info(LoadMessage);
        foreach (var entry in _remoteDataKeys)
        {
            var key = entry.Key!;
            Log.Info($"VANT-REMOTE : {key.ID} Handling...");
            var variable = entry.Get(Blackboard);
            // Existence is tested first because a missing value is normal, while Fits logs a
            // warning for text it can't convert. Fits then keeps invalid text from replacing the
            // current value.
            if (
                _remoteDataProvider.DoesRemoteDataExist(key.ID)
                && DirectQuellnetRemoteDataProvider.Fits(key.ID, key.ValueType, out _)
            )
                entry.Value = key.GetRemoteData(_remoteDataProvider);
            DebugConsole.AddOption(key.CreateDebugOption(variable));
        }
        OnLoadRemoteData();
    }

    protected override void OnLoadRemoteData()
    {
        SetDimension(1, _dimension01BBKey, _dimension01);
        SetDimension(2, _dimension02BBKey, _dimension02);
        SetDimension(3, _dimension03BBKey, _dimension03);
    }

    /// <summary>
    /// A dimension is optional: it is skipped unless both its key and its blackboard are assigned.
    /// </summary>
    private static void SetDimension(int number, BlackboardKey? blackboard, CustomVariableKey? key)
    {
        if (key is not null && blackboard is not null)
            Services.Analytics.SetDimension(number, $"{key.ID}_{GetSafeString(key.GetGlobalBoxed(blackboard))}");
    }

    /// <summary>
    /// Floats are rounded down to whole numbers, so 2.9 becomes "2" and -0.5 becomes "-1". Other
    /// types use their own text. A missing variable gives null, which leaves nothing after the
    /// underscore in the dimension.
    /// </summary>
    private static string? GetSafeString(IVariable? variable) =>
        variable?.BoxedValue is float number
            ? ((long)MathF.Floor(number)).ToString()
            : variable?.BoxedValue?.ToString();
}
