/*
 * Checks that handlers which a state subscribes on entry are called while it is entered and
 * released when it exits or is destroyed. ListeningState counts what reaches it from the frame
 * update, a signal and a callback list, and RaiseAll triggers these three sources once.
 */
namespace Tests;

public sealed class StateSubscriptionTests : EngineTest
{
    private readonly ListeningState _state;

    /// <summary>Not a field initializer, which would run before the base class resets the runtime.</summary>
    public StateSubscriptionTests() => _state = new SceneObject("State").AddComponent<ListeningState>();

    [Fact]
    public void Handlers_run_only_while_the_state_is_entered()
    {
        for (var round = 0; round < 2; round++)
        {
            _state.CheckoutEnter(null);
            RaiseAll();
            _state.CheckoutExit();
            RaiseAll();
        }
        // Two entered rounds give two ticks, two signals and 7 + 7 = 14. The raises after each
        // exit add nothing, and the second entry does not double the handlers.
        Assert.Equal((2, 2, 14), (_state.Ticks, _state.Signals, _state.Sum));
    }

    [Fact]
    public void Handler_is_skipped_when_an_earlier_handler_of_the_same_raise_exits_the_state()
    {
        // Registered before the state enters, so this handler comes ahead of the state's own in
        // the same raise.
        _state.Channel.Register(_state.CheckoutExit);
        _state.CheckoutEnter(null);
        _state.Channel.Raise();
        Assert.Equal(0, _state.Signals);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Handlers_are_released_when_the_running_state_is_destroyed(bool wasActive)
    {
        var holder = new SceneObject("Holder");
        holder.SetActive(wasActive);
        var state = holder.AddComponent<ListeningState>();
        state.CheckoutEnter(null);
        DestroyNow(holder);
        RaiseAll();
        Assert.Equal((0, 0, 0), (state.Ticks, state.Signals, state.Sum));
    }

    [Fact]
    public void Entering_again_allocates_nothing() =>
        Assert.Equal(0, Memory.AllocatedBy(10, () => _state.CheckoutInstant(null)));

    private void RaiseAll()
    {
        Frames(1);
        _state.Channel.Raise();
        _state.Numbers.Raise(7);
    }

    private sealed class ListeningState : MonoStateComponent
    {
        public readonly EventSignalContainer Channel = new();
        public readonly CallbackList<Action<int>> Numbers = new();
        public int Ticks;
        public int Signals;
        public int Sum;

        protected override void OnAnyEnter()
        {
            // The handlers get the state as an argument and capture nothing, so their delegates
            // can be reused. The allocation test depends on this.
            this.OnUpdate(s => s.Ticks++);
            this.Subscribe(Channel, s => s.Signals++);
            this.Subscribe(
                Numbers,
                (n, h) => n.Add(h),
                (n, h) => n.Remove(h),
                (ListeningState s, int value) => s.Sum += value
            );
        }
    }
}
