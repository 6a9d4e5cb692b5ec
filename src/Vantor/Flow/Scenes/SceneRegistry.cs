/*
 * Keeps a static map from scene names to the components that registered them, which ContainsScene
 * queries. An entry is added on creation and removed on destruction, and the whole map is cleared
 * once on quit.
 */
namespace Vantor;

/// <summary>
/// Registers its scene by name while it is loaded. A mock scene registers under the name of the scene it replaces.
/// </summary>
public sealed class SceneRegistry : Component
{
    [Serialized]
    private bool _isMockScene;

    [Serialized]
    private string _realSceneName = "";

    private static readonly Dictionary<string, SceneRegistry> _SceneRegistries = [];
    /// <summary>
    /// Raised by the first instance that quits, so that the others skip the clearing and its log
    /// message. The reset lowers it again.
    /// </summary>
    private static bool _clearedOnQuit;

    private string _registeredName = "";

    static SceneRegistry() =>
        Runtime.OnReset(() =>
        {
            _SceneRegistries.Clear();
            _clearedOnQuit = false;
        });

    public bool IsMockScene => _isMockScene;

    public static bool ContainsScene(string sceneName) => _SceneRegistries.ContainsKey(sceneName);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _registeredName = _isMockScene ? _realSceneName : SceneObject.Scene?.Name ?? "";
        if (!_SceneRegistries.TryAdd(_registeredName, this))
            Log.Error($"The scene {_registeredName} is already registered", this);
    }

    protected override void WhenQuit()
    {
        base.WhenQuit();
        if (_clearedOnQuit)
            return;
        Log.Info("Clearing Scene Registries");
        _SceneRegistries.Clear();
        _clearedOnQuit = true;
    }

    protected override void WhenDestroyed()
    {
        // A duplicate that failed to register has the same name as the owner, so destroying it
        // must leave the owner's entry in place.
        if (_SceneRegistries.GetValueOrDefault(_registeredName) == this)
            _SceneRegistries.Remove(_registeredName);
        base.WhenDestroyed();
    }
}
