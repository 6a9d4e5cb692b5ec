/*
 * Checks that an ability routine which exits its own state before its first yield is not resumed,
 * although its end hook still runs once.
 */
using System.Collections;

namespace Tests;

public sealed class AbilityStateTests : EngineTest
{
    [Fact]
    public void Ability_that_is_stopped_in_its_first_step_takes_no_further_step()
    {
        var user = new SceneObject("User").AddComponent<CustomMainBehaviour>();
        var main = new SceneObject("Ability").AddComponent<CustomMainBehaviour>();
        var data = new OrdynGeneralAbilityDataSet { AbilityUser = user };
        MBDataSetRegistry<OrdynGeneralAbilityDataSet>.AddData(main, data);
        user.InitializeIfNot();
        main.InitializeIfNot();
        var state = new SceneObject("State").AddComponent<Probe>();

        state.CheckoutEnter(main);
        Frames(3);

        Assert.Equal((1, 1), (state.Steps, state.Ends));
        // Being stopped midway does not count as finishing the ability.
        Assert.False(data.IsAbilityFinished);
    }

    private sealed class Probe : OrdynBaseRoutineAbilityState
    {
        public int Steps;
        public int Ends;

        protected override void BeforeStartAbilityRoutine() { }

        protected override void OnFinishOrCancelAbility() => Ends++;

        protected override IEnumerator AbilityDefinitionRoutine()
        {
            Steps++;
            // The routine still runs on to the yield below after this exit. If a later frame
            // resumed it, the second increment would make Steps 2.
            CheckoutExit();
            yield return null;
            Steps++;
        }
    }
}
