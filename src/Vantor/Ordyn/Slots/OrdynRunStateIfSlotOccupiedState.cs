/*
 * Compares each setup's slots with the character's occupations and enters or exits the setup's
 * sub-state to match. Evaluate does this on entry, after a slot is released and after a free slot
 * is claimed. The list of running states keeps enters and exits paired, and on exit whatever is
 * still listed is exited.
 */
namespace Vantor;

/// <summary>Runs each sub-state while the occupier <b>lacks</b> one of that sub-state's slots.</summary>
public sealed class OrdynRunStateIfSlotOccupiedState : OccupierState
{
    [Serialized]
    private List<OrdynSlotsToStateSetup> _availableSetups = [];

    private readonly List<IActorState> _runningStates = [];

    protected override void OnInitialize(IScriptableObjectPool? pool)
    {
        foreach (var setup in _availableSetups)
            setup.StateField.InitializeIfNeedsInitialize(pool);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // The events report only later changes, so the present occupations are evaluated first.
        Evaluate();
        this.OnSlotReleased(Slots, (s, _, _) => s.Evaluate());
        this.Subscribe(
            Slots,
            (d, h) => d.onClaimSlot += h,
            (d, h) => d.onClaimSlot -= h,
            (OrdynRunStateIfSlotOccupiedState s, IMainBehaviour _, OccupationIntentInfo _, OccupationInfo _) =>
                s.Evaluate()
        );
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        foreach (var state in _runningStates)
            state.CheckoutExit();
        _runningStates.Clear();
    }

    private void Evaluate()
    {
        foreach (var setup in _availableSetups)
        {
            var state = setup.StateField.State;
            // With slots A and B, holding only A keeps the state running, and gaining B as well
            // ends it.
            if (HoldsAll(setup.Slots))
            {
                if (_runningStates.Remove(state))
                    state.CheckoutExit();
            }
            else if (IsRunning && !_runningStates.Contains(state))
            {
                // Listed before it is entered, so if entering changes a slot and Evaluate runs
                // again, the state is not entered twice.
                _runningStates.Add(state);
                state.CheckoutEnter(Main);
            }
        }
    }

    /// <summary>
    /// Ownership is compared by PrefabID, so a slot held by another copy of the same template
    /// counts. An empty array gives true, so a setup without slots does not run its state.
    /// </summary>
    private bool HoldsAll(GenericKey[] slots)
    {
        foreach (var slot in slots)
            if (!Slots.IsSlotOccupiedByOccupier(slot, Occupier))
                return false;
        return true;
    }
}

public sealed class OrdynSlotsToStateSetup
{
    [Serialized]
    public GenericKey[] Slots = [];

    [Serialized]
    public StateField StateField = new();
}
