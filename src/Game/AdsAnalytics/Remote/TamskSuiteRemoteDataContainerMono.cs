/*
 * Writes the provider's result for each key into the global blackboard, then uses reflection to
 * bind the resulting variables to the fields of View, so the blackboard must be filled first.
 */
namespace Game;

/// <summary>Mirrors the loaded variables into a view's public fields, each named after its key id plus "_Var".</summary>
public abstract class TamskSuiteRemoteDataContainerMono<TView> : TamskRemoteDataContainerMono
    where TView : class, new()
{
    [Serialized]
    private List<CustomVariableKey> _remoteDataKeys = [];

    private readonly TamskSuiteRemoteDataProvider _remoteDataProvider = new();

    public TView View { get; } = new();

    public override bool Loads(string remoteName) => _remoteDataKeys.Exists(key => key.ID == remoteName);

    public override void LoadRemoteData()
    {
        Log.Info(LoadMessage);
        var blackboard = Blackboard!;
        foreach (var key in _remoteDataKeys)
            blackboard.SetValueOrCreateNewAndSet(key, key.GetRemoteData(_remoteDataProvider));
        foreach (var field in typeof(TView).GetFields())
        {
            // A field "Speed_Var" matches the key id "Speed", and a name without the suffix is
            // compared whole. A field without a matching key is skipped and keeps its value.
            var id = field.Name.EndsWith("_Var") ? field.Name[..^"_Var".Length] : field.Name;
            if (_remoteDataKeys.Find(key => key.ID == id) is not { } key)
                continue;
            var variable = key.GetCustomVariableBoxed(blackboard);
            DebugConsole.AddOption(key.CreateDebugOption(variable));
            // The field receives the variable itself and not its value, so its type must accept
            // that variable or SetValue throws.
            field.SetValue(View, variable);
        }
        DebugConsole.AddOptionContainer(View);
        OnLoadRemoteData();
    }
}
