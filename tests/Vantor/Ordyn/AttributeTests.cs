/*
 * Tests a numeric attribute that is kept between a minimum and a maximum: which events a write
 * raises, how handlers and rules can interfere with it, and how it is scaled, loaded from content
 * and tied to tags. The constructor takes the current value, the maximum and the minimum, in this
 * order. Recorded writes the events of an attribute into _recorded as short texts, so a test can
 * compare both their content and their order.
 */
namespace Tests;

public sealed class AttributeTests : EngineTest
{
    private readonly List<string> _recorded = [];

    /// <summary>
    /// Writing 150 is clamped to 100 and raises the maximum event before the change event; the
    /// second 150 changes nothing and raises nothing. In the next case the 0 after -5 is silent as
    /// well, but after the rise to 10 the last 0 raises the minimum again.
    /// </summary>
    [Theory]
    [InlineData("150 150", "max 50>100, 50>100")]
    [InlineData("-5 0 10 0", "min 50>0, 50>0, 0>10, min 10>0, 10>0")]
    [InlineData("50", "")]
    public void Value_is_clamped_and_raises_each_reached_bound_once(string writes, string recorded)
    {
        var health = Recorded(new(50, 100, 0));
        foreach (var write in writes.Split(' '))
            health.Current = float.Parse(write);

        Assert.Equal(recorded, string.Join(", ", _recorded));
    }

    [Fact]
    public void Value_created_at_its_minimum_raises_it_on_the_first_write()
    {
        // The value does not change here, so there is a minimum event but no change event.
        Recorded(new(0, 100, 0)).SetCurrentMinimum();
        Assert.Equal(["min 0>0"], _recorded);
    }

    [Theory]
    [InlineData(0, "dead")]
    [InlineData(100, "dead full")]
    public void Minimum_handler_may_write_the_value_again(float written, string recorded)
    {
        var health = new OrdynNumericAttributeDataSet(50, 100, 0);
        // The handler writes from inside the write that reached the minimum. Writing 0 again must
        // not raise the event a second time, which would recurse, and writing 100 raises the
        // maximum once. The same write after it adds nothing in either case.
        health.onMinimumReached += (_, _, _) =>
        {
            _recorded.Add("dead");
            health.Current = written;
        };
        health.onMaximumReached += (_, _, _) => _recorded.Add("full");
        health.Current = 0;
        health.Current = written;

        Assert.Equal(recorded, string.Join(" ", _recorded));
    }

    [Fact]
    public void A_rule_may_hold_the_value_above_the_minimum()
    {
        var health = Recorded(new(50, 100, 0));
        // The result of the rule replaces the written value before the events are raised: 0
        // becomes 10, which is above the minimum, so just the change from 50 to 10 is recorded.
        health.onDelegateValue += (_, old, now) => Math.Max(now, 10);
        health.Current = 0;

        Assert.Equal(10, health.Current);
        Assert.Equal(["50>10"], _recorded);
    }

    [Fact]
    public void Fraction_is_kept_when_the_bounds_change()
    {
        var health = new OrdynNumericAttributeDataSet(50, 200, 0) { BaseMax = 100 };
        // The fraction is 50 / 200 = 0.25, which gives 25 of the new maximum 100. With the minimum
        // raised to 20 below, it gives 20 + 0.25 * 80 = 40.
        health.ReturnToBaseValuesByCurrentPercentage();
        Assert.Equal((25, 100, 0), (health.Current, health.CurrentMax, health.CurrentMin));
        health.BaseMin = 20;
        health.ReturnToBaseValuesByCurrentPercentage();
        Assert.Equal((40, 100, 20), (health.Current, health.CurrentMax, health.CurrentMin));

        // Lifts the maximum along with the value instead of clamping to 100.
        health.SetCurrentOverflowing(130);
        Assert.Equal((130, 130), (health.Current, health.CurrentMax));

        health.SetAll(7, 7);
        Assert.Equal(1, health.CurrentPercentage);
    }

    [Fact]
    public void One_number_in_content_sets_the_value_its_maximum_and_their_bases()
    {
        Resources.AddText(
            "Test/Machine",
            """
            { "template": { "components": {
                "OrdynMain": {},
                "OrdynAttributeListManifest": { "_attributeList": [
                    { "_installType": "Key", "Key": "Attributes/Health", "DataSet": { "value": 47, "_current": 5 } } ] }
            } } }
            """
        );
        var main = Instantiate(Resources.Load<SceneObject>("Test/Machine")!).GetComponent<OrdynMain>()!;
        main.InitializeIfNot();
        var health = main.GetDataSet<OrdynNumericAttributeDataSet>("Health");

        // The content gives 47 as the value and 5 as _current. The 47 fills the maximum and both
        // bases, while the current value keeps its own 5.
        Assert.Equal((5, 47, 0), (health.Current, health.CurrentMax, health.CurrentMin));
        Assert.Equal((47, 47), (health.Base, health.BaseMax));
    }

    [Fact]
    public void Main_has_the_tags_while_the_attribute_is_above_its_minimum()
    {
        Resources.AddText(
            "Test/Fighter",
            """
            { "assets": { "Power": "GenericKey", "Charged": { "type": "GenericKey", "_id": "Charged" } },
              "templates": { "Main": {
                "components": {
                    "OrdynMain": { "_beginOnStart": true, "_running": "./Run" },
                    "OrdynAttributeListManifest": { "_attributeList": [
                        { "_installType": "Key", "Key": "Test/Fighter/Power", "DataSet": { "_current": 5, "_currentMax": 10 } } ] }
                },
                "children": { "Run": { "components": { "OrdynAddTagWhenAttributeNotMinimumState": {
                    "_attribute": { "_installType": "Key", "_dictionaryKey": "Test/Fighter/Power" },
                    "_tags": ["Test/Fighter/Charged"], "_removeOnExit": true } } } }
            } } }
            """
        );
        var main = Instantiate(Resources.Load<SceneObject>("Test/Fighter/Main")!).GetComponent<OrdynMain>()!;
        // The main begins on start, so a frame has to run before its state can add the tag.
        Runtime.Frame(0.02f);
        var power = main.GetDataSet<OrdynNumericAttributeDataSet>("Test/Fighter/Power");

        Assert.Empty(Resources.Errors);
        Assert.True(main.ContainsTag("Charged"));
        power.SetCurrentMinimum();
        Assert.False(main.ContainsTag("Charged"));
        // Raised above the minimum again, so the tag is present when the main stops and its
        // removal comes from the exit of the state.
        power.Current = 3;
        Assert.True(main.ContainsTag("Charged"));
        main.StopIfNot();
        Assert.False(main.ContainsTag("Charged"));
    }

    /// <summary>
    /// Adds the recording handlers and returns the same attribute, so that it can wrap a
    /// constructor call.
    /// </summary>
    private OrdynNumericAttributeDataSet Recorded(OrdynNumericAttributeDataSet attribute)
    {
        attribute.onMinimumReached += (_, old, now) => _recorded.Add($"min {old}>{now}");
        attribute.onMaximumReached += (_, old, now) => _recorded.Add($"max {old}>{now}");
        attribute.onCurrentChanged += (_, old, now) => _recorded.Add($"{old}>{now}");
        return attribute;
    }
}
