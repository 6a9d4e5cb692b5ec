/*
 * Checks that manifest components on a loaded template install the right data sets on a main
 * object. Templates come from JSON text, are instantiated and initialized, and the data sets are
 * then fetched by type, by key or by index. The last test fills a dictionary data set directly.
 */
namespace Tests;

public sealed class ManifestTests : EngineTest
{
    [Fact]
    public void Each_instance_rig_lists_its_own_parts_after_the_template_data_was_read()
    {
        Resources.AddText(
            "Test/Rig",
            """
            { "assets": { "Hand": { "type": "TransformKey", "_transformName": "Hand" } },
              "templates": { "Main": {
                "components": {
                    "OrdynMain": {}, "Animator": {}, "AnimatorMotion": {},
                    "OrdynCoreCharacterRigManifest": { "_isKinematic": true, "_animatedCharacterData": {
                        "DataSet": { "_clipster": ".", "_animator": ".", "_animatorMotion": "." } } }
                },
                "children": {
                    "Hips": { "components": { "Rigidbody": {}, "BoxCollider": {} }, "children": { "Hand": { "components": { "SphereCollider": {} } } } }
                }
            } } }
            """
        );
        var template = Resources.Load<SceneObject>("Test/Rig/Main")!;
        var hand = Resources.Load<TransformKey>("Test/Rig/Hand")!;
        // Reading from the template first is the point of the test: whatever it has gathered by
        // now must not reach the instance, whose registry has to return its own "Hips/Hand".
        Assert.True(template.GetComponent<OrdynMain>()!.GetDataSet<OrdynTransformRegistryDataSet>().Contains(hand));

        var main = Instantiate(template).GetComponent<OrdynMain>()!;
        main.InitializeIfNot();

        Assert.Same(main.Transform.Find("Hips/Hand"), main.GetDataSet<OrdynTransformRegistryDataSet>().Get(hand));
        Assert.Same(main.GetComponent<Animator>(), main.GetDataSet<IClipsterDataSet>().Clipster);
        // "Hips" has the only rigidbody. It was authored without settings, so its kinematic state
        // and interpolation come from the manifest.
        var body = Assert.Single(main.GetDataSet<OrdynListDataSet<Rigidbody>>().List);
        Assert.True(body.IsKinematic && body.Interpolates && body.Transform.Parent == main.Transform);
        // The two are the box on "Hips" and the sphere on "Hand", so nested children are searched
        // as well.
        Assert.Equal(2, main.GetDataSet<OrdynListDataSet<Collider>>().Count);
        Assert.Empty(Resources.Errors);
    }

    [Fact]
    public void Manifests_install_data_sets_of_any_type_and_from_another_object()
    {
        Resources.AddText(
            "Test/Loose",
            """
            { "assets": { "A": { "type": "GenericKey", "_id": "a" }, "Camera": "GenericKey" },
              "templates": { "Main": {
                "components": { "CustomMainBehaviour": {}, "RedirectedManifest": { "_manifestGO": "./More" }, "OrdynMovingObjectManifest": {} },
                "children": { "More": { "components": {
                    "GenericManifest": { "_fields": [
                        { "type": "DirectDataSetField", "DataSet": { "type": "Purse", "_coins": 1 } },
                        { "type": "DictionaryDataSetField", "Key": "Test/Loose/A", "DataSet": { "type": "Purse", "_coins": 2 } },
                        { "type": "IndexDataSetField", "DataSet": { "type": "Purse", "_coins": 3 } } ] },
                    "OrdynCameraManifest": { "_cameraTransform": { "DataSet": { "_value": "." } } }
                } } }
            } } }
            """
        );
        var main = Instantiate(Resources.Load<SceneObject>("Test/Loose/Main")!).GetComponent<CustomMainBehaviour>()!;
        main.InitializeIfNot();

        Assert.Empty(Resources.Errors);
        // All three purses have the same type and sit on the child "More", to which the
        // redirecting manifest on the main points. They stay apart by how they are installed:
        // directly, under the ID "a" of a key, or by position from 0.
        Assert.Equal(1, main.GetDataSet<Purse>().Coins);
        Assert.Equal(2, main.GetDataSet<Purse>("a").Coins);
        Assert.Equal(3, main.GetDataSet<Purse>(0).Coins);
        Assert.True(main.GetDataSet<OrdynMovementDataSet>().CanMove);
        // The camera transform is found in the global data sets, not on the main. Its path "."
        // means the object that has the manifest, hence "More".
        Assert.Equal("More", GlobalDataSets.GetDataSet<OrdynVariableDataSet<Transform>>()!.Value!.Name);
    }

    [Fact]
    public void First_authored_value_wins_for_a_duplicate_key()
    {
        var data = new OrdynDictionaryDataSet<string, int>();
        Authored.With(
            data,
            "_initialValues",
            new[] { ("a", 1), ("b", 2), ("a", 3) }
                .Select(pair => new OrdynDictionaryPair<string, int> { Key = pair.Item1, Value = pair.Item2 })
                .ToList()
        );
        // The authored pairs become entries in this call. The second "a" is skipped without an
        // exception, so two entries remain and "a" keeps 1.
        data.InitializeData(null);

        Assert.Equal((2, 1, 2), (data.Count, data["a"], data["b"]));
    }

    /// <summary>
    /// Its single number tells apart data sets of the same type.
    /// </summary>
    public sealed class Purse : MBDataSet<Purse>
    {
        [Serialized]
        private int _coins;

        public int Coins => _coins;
    }
}
