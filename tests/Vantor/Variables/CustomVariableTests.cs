/*
 * Pins down the write rules of CustomVariable: which events a write raises and in what order, and
 * how locks, delegators, mirroring and boxed access alter it. Tests usually build a variable with
 * Observed, which hooks recorders to its three change events, then write and compare the texts
 * gathered in _recorded. Drain hands back those texts and empties the list, so each comparison
 * covers the writes since the previous Drain. Cap and Reject are the delegators that the tests
 * register to replace or refuse a write.
 */
namespace Tests;

public sealed class CustomVariableTests : EngineTest
{
    private readonly List<string> _recorded = [];

    [Fact]
    public void Change_events_are_raised_in_a_fixed_order_and_not_for_an_equal_value()
    {
        var variable = Observed(1f);
        variable.CanSendEqualizeEvents = true;
        variable.onEqualizeVariableFromVantor = value => _recorded.Add($"sent {value}");

        variable.Value = 2;
        Assert.Equal(["value 2", "1 to 2", "changed", "sent 2"], _recorded.Drain());
        // An equal value raises no change event, yet the equalize callback still runs.
        variable.Value = 2;
        Assert.Equal(["sent 2"], _recorded.Drain());
        // Both SetNonTraced and BoxedValue store silently: neither the change events nor the
        // equalize callback fire, although the value ends at 4.
        variable.SetNonTraced(3);
        variable.BoxedValue = 4f;
        Assert.Empty(_recorded.Drain());
        Assert.Equal(4, variable.Value);
    }

    [Fact]
    public void Reentrant_write_completes_first_and_remaining_events_carry_its_value()
    {
        var variable = new CustomVariable<int> { Value = 1 };
        // This handler must be subscribed before the recorders, so that its nested write of 5
        // finishes before they hear about 2. The outer write then resumes: "value 2" carries the
        // argument it started with, while "1 to 5" pairs the outer old value with the value now
        // stored.
        variable.onVariableValueChanged += value =>
        {
            if (value == 2)
                variable.Value = 5;
        };
        Observe(variable);

        variable.Value = 2;
        Assert.Equal(["value 5", "2 to 5", "changed", "value 2", "1 to 5", "changed"], _recorded.Drain());
    }

    [Fact]
    public void Handler_that_an_earlier_one_unsubscribed_does_not_receive_the_change_in_progress()
    {
        var variable = new CustomVariable<int>();
        var subscriptions = new VariableSubscriptions<int>(_ => Assert.Fail("Unsubscribed"));
        // A plain delegate invocation works on a fixed list of handlers and would still call the
        // removed one, so the unsubscription itself has to take effect during the raise.
        variable.onVariableValueChanged += _ => subscriptions.UnsubscribeAll();
        subscriptions.Subscribe(variable);
        variable.Value = 1;
    }

    [Fact]
    public void Untyped_change_event_is_not_raised_without_a_typed_subscriber()
    {
        var variable = new CustomVariable<int>();
        variable.onVariableChanged += _ => _recorded.Add("changed");
        variable.Value = 1;
        Assert.Empty(_recorded.Drain());

        // The delegate is kept in a local because the later removal needs an equal delegate. It is
        // attached just for the write of 2, which gives the single "changed".
        Action<int, int> typed = (_, _) => { };
        variable.onValueChangedOldValue += typed;
        variable.Value = 2;
        variable.onValueChangedOldValue -= typed;
        variable.Value = 3;
        Assert.Equal(["changed"], _recorded.Drain());
    }

    [Fact]
    public void Locked_variable_accepts_only_non_traced_and_delegated_writes()
    {
        var variable = Observed(1f);
        var locks = 0;
        variable.onVariableLockChanged += _ => locks++;
        // The lock event follows real transitions: false to false and true to true are silent,
        // leaving one.
        variable.IsLocked = false;
        variable.IsLocked = true;
        variable.IsLocked = true;
        Assert.Equal(1, locks);

        variable.CanSendEqualizeEvents = true;
        variable.onEqualizeVariableFromVantor = value => _recorded.Add($"sent {value}");
        // The locked write of 2 is dropped, but the equalize callback still runs and sends the
        // stored 1.
        variable.Value = 2;
        Assert.Equal(["sent 1"], _recorded.Drain());
        variable.SetNonTraced(3);
        Assert.Equal(3, variable.Value);
        variable.SetValueDelegated(4, false, false, null);
        Assert.Equal(["value 4", "3 to 4", "changed"], _recorded.Drain());
        // Ordinary writes now take the delegated route, which passes the lock, so 5 is stored,
        // announced and sent.
        variable.AllMustBeDelegated = true;
        variable.Value = 5;
        Assert.Equal(["value 5", "4 to 5", "changed", "sent 5"], _recorded.Drain());
    }

    [Fact]
    public void Delegators_see_earlier_changes_and_can_replace_or_reject_a_write()
    {
        var variable = Observed(1f);
        variable.onTaggedVariableChange += (_, tag, old, requested) => _recorded.Add($"{tag}: {old} to {requested}");
        // Delegators run in registration order on one shared write object, so the second already
        // sees FinalValue capped to 10 while NewValue stays 15.
        variable.RegisterChangeDelegator(Cap);
        variable.RegisterChangeDelegator(write => _recorded.Add($"{write.NewValue} as {write.FinalValue}"));

        var result = variable.SetValueDelegated(15, false, true, "hit");
        Assert.Equal(["15 as 10", "value 10", "1 to 10", "changed", "hit: 1 to 15"], _recorded.Drain());
        // The capped 10 equals the stored 10, so no change event fires, but the tagged event does,
        // and it reports the requested 15.
        variable.SetValueDelegated(15, false, true, "hit");
        Assert.Equal(["15 as 10", "hit: 10 to 15"], _recorded.Drain());

        variable.RegisterChangeDelegator(Reject);
        // The variable reuses one result object across calls, so read a result before the next
        // delegated write overwrites it. A rejected write still runs the delegators but raises no
        // tagged event.
        Assert.Same(result, variable.SetValueDelegated(3, false, true, null));
        Assert.Equal((false, 10f), (result.ShouldChange, variable.Value));
        Assert.Equal(["3 as 3"], _recorded.Drain());

        // The last delegator to set ShouldChange decides, so this one overrides Reject and 3 is
        // stored.
        variable.RegisterChangeDelegator(write => write.ShouldChange = true);
        Assert.True(variable.SetValueDelegated(3, false, false, null).ShouldChange);
        Assert.Equal(3, variable.Value);
    }

    [Fact]
    public void Delegated_write_is_mirrored_only_after_a_delegator_is_registered()
    {
        var variable = new CustomVariable<float> { CanSendEqualizeEvents = true };
        variable.onEqualizeVariableFromVantor = value => _recorded.Add($"sent {value}");

        variable.UnregisterChangeDelegator(Cap);
        variable.SetValueDelegated(1, true, false, null);
        Assert.Empty(_recorded.Drain());
        // Registering a delegator turns mirroring on, and unregistering leaves it on: 20 goes out
        // uncapped. ClearAllDelegators turns it off again.
        variable.RegisterChangeDelegator(Cap);
        variable.UnregisterChangeDelegator(Cap);
        variable.SetValueDelegated(20, true, false, null);
        Assert.Equal(["sent 20"], _recorded.Drain());
        variable.ClearAllDelegators();
        variable.SetValueDelegated(2, true, false, null);
        Assert.Empty(_recorded.Drain());
    }

    [Fact]
    public void Mirrored_variables_sync_both_ways_without_a_feedback_loop()
    {
        var (one, other) = (Observed(1f), new CustomVariable<float>());
        one.CanSendEqualizeEvents = other.CanSendEqualizeEvents = true;
        one.RegisterToVantor(other);
        other.RegisterToVantor(one);
        one.AllMustBeDelegated = true;
        one.RegisterChangeDelegator(Reject);

        // The mirrored 4 reaches one despite its Reject delegator, and the single set of events
        // shows that it does not bounce back. A direct write of 5 to one is rejected, so both stay
        // at 4.
        other.Value = 4;
        Assert.Equal(4, one.Value);
        Assert.Equal(["value 4", "1 to 4", "changed"], _recorded.Drain());
        one.Value = 5;
        Assert.Equal((4, 4), (one.Value, other.Value));

        // A partner with another value type is reported as a logged error, not an exception.
        one.RegisterToFlowix(new CustomVariable<int>());
        Assert.Single(ExpectedErrors());
    }

    [Fact]
    public void Request_lets_the_provider_refresh_the_value_first()
    {
        var variable = Observed(1f);
        Assert.Equal(1, variable.Request());
        variable.onRequest += requested => requested.Value = 7;
        Assert.Equal(7, variable.Request());
        Assert.Equal(["value 7", "1 to 7", "changed"], _recorded.Drain());
    }

    [Fact]
    public void Boxed_write_requires_the_exact_value_type()
    {
        IVariable number = new IntVariable { Value = 3 };
        Assert.Throws<InvalidCastException>(() => number.BoxedValue = 4.0);
        Assert.Throws<InvalidCastException>(() => number.BoxedValue = null);
        Assert.Equal(3, number.BoxedValue);
        Assert.Equal((typeof(int), typeof(CustomVariable<int>)), (number.ValueType, number.VariableType));

        // The runtime allows a boxed int to be unboxed as an enum with int as its underlying type,
        // so 2 becomes Tuesday, whereas the double above fails for int.
        IVariable day = new CustomVariable<DayOfWeek> { BoxedValue = 2 };
        Assert.Equal(DayOfWeek.Tuesday, day.BoxedValue);
        IVariable list = new CustomVariable<IEnumerable<int>> { BoxedValue = new List<int>() };
        list.BoxedValue = null;
        Assert.Throws<InvalidCastException>(() => list.BoxedValue = "text");
    }

    [Fact]
    public void Key_asset_takes_precedence_over_a_pseudo_key_until_destroyed()
    {
        var variable = new CustomVariable<int>();
        Assert.Equal(default(VariablePseudo), variable.AssignedKey);

        var asset = new intCVK();
        var pseudo = new VariablePseudo("score", typeof(int));
        variable.AssignedKey = asset;
        variable.AssignedKey = pseudo;
        // Assigning null clears neither key: the asset still wins, and the pseudo key surfaces
        // once the asset is destroyed.
        variable.AssignedKey = null;
        Assert.Same(asset, variable.AssignedKey);
        DestroyNow(asset);
        Assert.Equal(pseudo, variable.AssignedKey);
        Assert.NotEqual(new VariablePseudo("score", typeof(int)), pseudo);
        Assert.Equal("Pseudo-Int32", pseudo.GlobalBlackboardID);
    }

    /// <summary>
    /// Computes from NewValue, so it discards any replacement an earlier delegator put in
    /// FinalValue.
    /// </summary>
    private static void Cap(VariableDelegateResult<float> write) => write.FinalValue = Math.Min(write.NewValue, 10);

    private static void Reject(VariableDelegateResult<float> write) => write.ShouldChange = false;

    private CustomVariable<T> Observed<T>(T value)
    {
        var variable = new CustomVariable<T> { Value = value };
        Observe(variable);
        return variable;
    }

    private void Observe<T>(CustomVariable<T> variable)
    {
        variable.onVariableChanged += _ => _recorded.Add("changed");
        variable.onValueChangedOldValue += (old, value) => _recorded.Add($"{old} to {value}");
        variable.onVariableValueChanged += value => _recorded.Add($"value {value}");
    }
}
