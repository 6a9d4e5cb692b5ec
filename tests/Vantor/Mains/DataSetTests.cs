/*
 * Checks how data sets are attached to a main, read back from it and dropped when it is destroyed.
 * Each test takes one route in (install calls, the registry, an installer or a manifest) and then
 * looks the set up through the main. Health appends to the static Calls list when it is
 * initialized or removed, so a test can assert which callbacks ran and in what order. Lookups by
 * address go through Find, which returns the main of the data set that was reached.
 */
namespace Tests;

public sealed class DataSetTests : EngineTest
{
    /// <summary>
    /// Static because Health objects write to it without holding a reference to the test.
    /// </summary>
    private static readonly List<string> Calls = [];
    private readonly CustomMainBehaviour _main;

    public DataSetTests()
    {
        // xUnit creates a new instance of the class for each test, but the static list outlives
        // it, so entries of an earlier test would otherwise remain.
        Calls.Clear();
        _main = new SceneObject("Main").AddComponent<CustomMainBehaviour>();
    }

    [Fact]
    public void Main_finds_its_data_sets_by_type_key_and_index_until_destroyed()
    {
        var other = new SceneObject("Other").AddComponent<CustomMainBehaviour>();
        new Health("replaced").InstallToMain(_main);
        // There is one slot per type for an unkeyed install, so this call takes the place of
        // "replaced".
        new Health("single").InstallToMain(_main);
        foreach (var main in (CustomMainBehaviour[])[_main, other])
        foreach (var name in (string[])["x", "y"])
        {
            new Health(name).DictionaryInstallToMain(main, name);
            new Health(name + main.Name).ArrayInstallToMain(main);
        }

        Assert.Equal("single", _main.GetDataSet<Health>().Name);
        Assert.Equal("y", _main.GetDataSet<Health>("y").Name);
        // The main's name carries its creation number, so the array of _main holds "xMain1" at
        // index 0 and "yMain1" at index 1.
        Assert.Equal("yMain1", _main.GetDataSet<Health>(1).Name);
        // The other main got only keyed and indexed sets, and neither kind answers an unkeyed
        // lookup: the Try form gives null and the plain form throws.
        Assert.Null(other.TryGetDataSet<Health>());
        Assert.Throws<KeyNotFoundException>(other.GetDataSet<Health>);
        Assert.Throws<ArgumentException>(() => new Health("again").DictionaryInstallToMain(_main, "x"));
        // The duplicate key has to be refused before the set is initialized, so not even "+again"
        // may be recorded.
        Assert.DoesNotContain(Calls, call => call.Contains("again"));

        Calls.Clear();
        DestroyNow(_main.SceneObject);
        // Removal goes through the single set first, then the keyed ones, then the indexed ones,
        // each group in the order of installation.
        Assert.Equal(["-single", "-x", "-y", "-xMain1", "-yMain1"], Calls);
        Assert.Equal("x", other.GetDataSet<Health>("x").Name);
    }

    [Fact]
    public void Installed_data_set_gets_the_transform_of_its_installer()
    {
        var main = new SceneObject("Main").AddComponent<CustomMainBehaviour>();
        // The private field is named by a string, so the compiler does not notice when _transform
        // is renamed.
        var installer = Authored.With(new VantDataSetInstaller<StringDataSet>(), "_transform", main.Transform);
        installer.DataSet = new();
        installer.InstallField(main);
        Assert.Same(main.Transform, main.GetDataSet<StringDataSet>().Transform);
    }

    [Fact]
    public void Data_set_added_after_a_binding_is_still_notified_of_removal()
    {
        var bound = new Health("bound");
        MBDataSetRegistry<INamed>.BindTo(_main, bound);
        Assert.Same(bound, _main.GetDataSet<INamed>());
        MBDataSetRegistry<INamed>.AddData(_main, new Health("added"));

        // Drops what was recorded during setup, so that only removal callbacks are compared.
        Calls.Clear();
        DestroyNow(_main.SceneObject);

        // Only the set passed to AddData reports its removal; "bound", which came in through
        // BindTo, leaves no entry.
        Assert.Equal(["-added"], Calls);
    }

    [Fact]
    public void Template_data_is_readable_and_instances_get_their_own()
    {
        var sceneObject = new SceneObject("Guard");
        sceneObject.AddComponent<CustomMainBehaviour>();
        sceneObject.AddComponent<HealthManifest>();
        var template = Copier.CopyTrees([sceneObject], asTemplates: true)[0];
        var main = template.GetComponent<CustomMainBehaviour>()!;

        // Asserted before GetDataSet is called, so the null cannot depend on anything that call
        // leaves behind.
        Assert.Null(main.TryGetDataSet<Health>());
        var authored = main.GetDataSet<Health>();
        var copy = Instantiate(template).GetComponent<CustomMainBehaviour>()!;
        copy.InitializeIfNot();

        // An instance that shared the template's set would let one main change the data of
        // another.
        Assert.NotSame(authored, copy.GetDataSet<Health>());
        Assert.Same(copy, copy.GetDataSet<Health>().Main);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Awake_installer_adds_its_data_sets_before_or_after_the_main_is_prepared(int preparation)
    {
        // Case 0 leaves the main untouched, 1 only prepares its data and 2 initializes it fully
        // before the installer wakes.
        if (preparation == 1)
            _main.PrepareDataIfNot();
        else if (preparation == 2)
            _main.InitializeIfNot();
        var manifests = new SceneObject("Manifests");
        manifests.AddComponent<HealthManifest>();
        var below = new SceneObject("Below", _main.Transform);
        // The object is inactive while the component is added, which holds back its Awake until
        // _manifestGO has been set.
        below.SetActive(false);
        Authored.With(below.AddComponent<OrdynAwakeDataSetInstaller>(), "_manifestGO", manifests);
        below.SetActive(true);

        _main.InitializeIfNot();

        Assert.Same(_main, _main.GetDataSet<Health>().Main);
    }

    [Fact]
    public void Users_and_relatives_are_resolved_by_address()
    {
        CustomMainBehaviour[] mains =
        [
            _main,
            .. "BCD".Select(name => new SceneObject(name.ToString()).AddComponent<CustomMainBehaviour>()),
        ];
        RelationKey friend = new(),
            owner = new();
        foreach (var main in mains)
        {
            MBDataSetRegistry<VantMainUsedMainDataSet>.AddData(main, new());
            MBDataSetRegistry<VantRelationDataSet>.AddData(main, new());
        }
        // Users form the chain 0 to 1 to 2. Friends lead from 0 to 3 and from 1 to 2, and the
        // owner of 3 is 1.
        mains[0].GetDataSet<VantMainUsedMainDataSet>().User = mains[1];
        mains[1].GetDataSet<VantMainUsedMainDataSet>().User = mains[2];
        mains[0].GetDataSet<VantRelationDataSet>().TryAddRelation(friend, mains[3]);
        mains[1].GetDataSet<VantRelationDataSet>().TryAddRelation(friend, mains[2]);
        mains[3].GetDataSet<VantRelationDataSet>().TryAddRelation(owner, mains[1]);

        Assert.Same(mains[1], Find(DataSetAddressType.ContextUser));
        // The user of 0 is 1, and the friend of 1 is 2.
        Assert.Same(mains[2], Find(DataSetAddressType.ContextUserRelative, friend));
        Assert.Same(mains[1], Find(DataSetAddressType.ContextRelative, friend, owner));
        // The first step reaches 3, which has no friend, so the second step stays there and logs
        // no error.
        Assert.Same(mains[3], Find(DataSetAddressType.ContextRelative, friend, friend));
        Assert.Same(mains[2], Find(DataSetAddressType.FinalUser));
        Assert.Same(mains[2], Find(DataSetAddressType.UserOfUser));
        Assert.Same(mains[0], Find(DataSetAddressType.Context));
        Assert.Empty(Log.Errors);
        // Here the very first step fails because _main has no owner, which gives null and one
        // logged error.
        Assert.Null(Find(DataSetAddressType.ContextRelative, owner));
        Assert.Single(ExpectedErrors());

        // A cycle of users must not cause an infinite loop.
        mains[2].GetDataSet<VantMainUsedMainDataSet>().User = mains[1];
        // Users now run 0 to 1 to 2 and back to 1; the walk ends at 2, the last main not yet
        // visited.
        Assert.Same(mains[2], Find(DataSetAddressType.FinalUser));
    }

    private IMainBehaviour? Find(DataSetAddressType address, params RelationKey[] path)
    {
        var getter = new VantDataSetGetter<VantRelationDataSet>(DataSetInstallType.Single, address);
        Authored.With(getter, "_relationStack", Authored.With(new VantAssetRelationStack(), "_stack", path));
        // Two steps along the users, which takes UserOfUser from mains[0] to mains[2].
        Authored.With(getter, "_userDepth", 2);
        return getter.GetDataSet(_main)?.Main;
    }

    /// <summary>
    /// A second type to register Health under, apart from its own.
    /// </summary>
    private interface INamed;

    private sealed class Health(string name) : MBDataSet<Health>, INamed
    {
        public Health()
            : this("health") { }

        public string Name => name;

        protected override void OnInitializeData(IMainBehaviour main) => Calls.Add("+" + name);

        protected override void OnRemoveData(IMainBehaviour main) => Calls.Add("-" + name);
    }

    private sealed class HealthManifest : MBDataSetManifest
    {
        [Serialized]
        private Health _health = new();

        protected override void OnInstallManifestData(IMainBehaviour main) => InstallData(main, _health);
    }
}
