using System.Collections;

namespace Game;

/// <summary>A state on a disable main that acts on the disabled character. A cancel request stops the main.</summary>
public abstract class BaseDisableState : MonoStateComponent
{
    /// <summary>The disabled character.</summary>
    public IMainBehaviour User => AbilityData.AbilityUser;

    protected OrdynGeneralAbilityDataSet AbilityData { get; private set; }

    /// <summary>The disabled character's data.</summary>
    protected CharacterDataSet Character { get; private set; }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        AbilityData = Main.GetDataSet<OrdynGeneralAbilityDataSet>();
        Character = User.GetDataSet<CharacterDataSet>();
        this.OnCancelRequested(AbilityData, (s, _) => s.FinishDisable());
    }

    public void FinishDisable() => Main.StopIfNot();

    /// <summary>Plays the disable's animation from its start on the user's base layer.</summary>
    protected void Play(AnimatedDisableDataSet data) => data.PlayData.PlayFromStart(0, Character.Clipster, false);

    /// <summary>Calls the handler when the user's health runs out during this state.</summary>
    protected static void OnKilled<TState>(
        TState state,
        GenericKey healthKey,
        Action<TState, IMainBehaviour, float, float> handler
    )
        where TState : BaseDisableState =>
        state.OnMinimumReached(state.User.GetDataSet<OrdynNumericAttributeDataSet>(healthKey.ID), handler);

    protected void SetDyingStyle(SceneObject? style) => User.GetDataSet<OrdynLivingDataSet>().DyingStylePrefab = style;

    /// <summary>
    /// Reports the disable as finished after a delay in seconds, unless its routines are stopped. 0 disables the timer.
    /// </summary>
    protected void FinishAfter(float seconds)
    {
        if (seconds != 0)
            StartRoutine(Countdown(seconds));
    }

    protected virtual void OnTimeUp() => AbilityData.CheckoutAbilityFinished();

    private IEnumerator Countdown(float seconds)
    {
        yield return Yielders.Get(seconds);
        OnTimeUp();
    }
}
