/*
 * Checks when singletons come into being, which instance survives when there are several, and what
 * happens once the application is quitting. The private types at the end derive from the engine's
 * singleton and injectable bases, and the singleton types override their hooks to add a word to a
 * shared static list. A test drives creation or destruction through the public entry points, then
 * compares that list with the expected hook order, so both the hooks that ran and those that did
 * not are checked.
 */
namespace Tests;

public sealed class SingletonTests : EngineTest
{
    /// <summary>
    /// Static because the nested singleton types write to it from their hooks, where no test
    /// instance is at hand.
    /// </summary>
    private static readonly List<string> Calls = [];

    public SingletonTests()
    {
        // xUnit builds a new instance of the class for each test, so clearing here keeps hook
        // names from an earlier test out of the next comparison.
        Calls.Clear();
    }

    [Fact]
    public void Singleton_is_created_on_first_access_and_persists()
    {
        var service = Service.instance!;

        Assert.Equal("[Service]", service.Name);
        Assert.True(Scenes.IsKept(service.SceneObject));
        Assert.Same(service, Service.instance);
        Assert.Same(service, SingletonInstance<Service>.Instance);
        Assert.Null(SingletonInstance<ICastableInterface>.Instance);
        Assert.Equal(["initialized", "required"], Calls);
    }

    [Fact]
    public void Duplicate_singleton_destroys_its_object_immediately()
    {
        // Adding the component by hand takes the "normal" hook, whereas creation on first access
        // takes "required".
        var first = new SceneObject("Services").AddComponent<Service>();
        var second = new SceneObject().AddComponent<Service>();

        // No frame runs before this check, so the duplicate's object must be gone as soon as
        // AddComponent returns. The duplicate adds only "destroyed" to the list, as "initialized"
        // appears once.
        Assert.Equal((true, false), (Alive(first), Alive(second.SceneObject)));
        Assert.Same(first, Service.instance);
        Assert.Equal(["initialized", "normal", "destroyed"], Calls);
    }

    [Fact]
    public void Singleton_uses_the_template_from_the_last_matching_setup()
    {
        Resources.AddText(
            "SingletonSetup/Blue",
            """{ "template": { "components": { "Service": { "Text": "blue" } } } }"""
        );
        Resources.AddText(
            "SingletonSetup/Red",
            """{ "template": { "components": { "Service": { "Text": "red" } } } }"""
        );
        // Both setups name the same type, so the second match replaces the first and logs a line
        // saying so, which is checked below along with the red text.
        foreach (var color in new[] { "Blue", "Red" })
            Resources.AddText(
                $"SingletonSetup/Setup{color}",
                $$"""
                { "asset": { "type": "SingletonSetup", "Infos": [
                    { "Type": "Service", "InstanceType": "Prefab", "Prefab": "SingletonSetup/{{color}}" }
                ] } }
                """
            );

        Assert.Equal("red", Service.instance!.Text);
        Assert.Empty(Resources.Errors);
        Assert.Single(Log.Lines, line => line.Text.Contains("replacing with one in SetupRed"));
    }

    [Fact]
    public void Singleton_is_not_created_while_quitting()
    {
        DestroyNow(Service.instance!.SceneObject);
        // Before quitting, a destroyed singleton can be made again. This second instance is the
        // one destroyed after Quit, when reading the property must no longer create another.
        Service.CreateIfNotExists();
        Runtime.Quit();
        DestroyNow(Service.instance!.SceneObject);

        Assert.False(Alive(Service.instance));
        // Subscribing, unsubscribing and starting a coroutine must all cope with having no
        // updater: none of them may create one, and the coroutine call returns null.
        StaticUpdater.onUpdate += () => { };
        StaticUpdater.onUpdate -= () => { };
        Assert.Null(StaticUpdater.StartStaticCoroutine(Enumerable.Empty<int>().GetEnumerator()));
        Assert.Null(StaticUpdater.Instance);
    }

    [Fact]
    public void Scene_singleton_keeps_only_one_instance()
    {
        var first = new SceneObject().AddComponent<SceneSingleton>();
        var second = new SceneObject().AddComponent<SceneSingleton>();
        first.Initialize();
        second.Initialize();

        Assert.Same(first, SceneSingleton.Instance);
        // Here the extra instance is only marked for destruction, so both have already logged
        // "place". The single "left" comes once the frame has run.
        Assert.Equal((false, true), (first.IsDestroyPending, second.IsDestroyPending));
        Assert.Single(Log.Lines, line => line.Level == LogLevel.Warning);
        Runtime.Frame(0.01f);
        Assert.Equal(["place", "place", "left"], Calls);
    }

    [Fact]
    public void Injectable_asset_is_initialized_only_on_its_first_injection()
    {
        var asset = new CountingInjectable();

        asset.CheckoutInjection();
        asset.CheckoutInjection();

        Assert.Equal((true, 1), (asset.IsInjected, asset.InjectionCount));
    }

    private sealed class Service : PersistentSingleton<Service>
    {
        /// <summary>
        /// Serialized lets the "Text" entry in the template JSON fill this field.
        /// </summary>
        [Serialized]
        public string Text = "";

        protected override void OnInitialize() => Calls.Add("initialized");

        protected override void OnAfterNormalInitialize() => Calls.Add("normal");

        protected override void OnAfterRequirementInitialize() => Calls.Add("required");

        protected override void OnInstanceDestroyed() => Calls.Add("destroyed");
    }

    private sealed class SceneSingleton : NonPersistentSingleton<SceneSingleton>
    {
        protected override void OnInitialize() => Calls.Add("place");

        protected override void OnValidDestroy() => Calls.Add("left");
    }

    private sealed class CountingInjectable : InjectableScriptableObject
    {
        public int InjectionCount { get; private set; }

        protected override void OnInjected() => InjectionCount++;
    }
}
