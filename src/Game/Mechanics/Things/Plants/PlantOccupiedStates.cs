/*
 * Handles the time in which a grown plant is occupied, from making it targetable to playing the
 * wilting clip and bringing back the sprout. The grown model is hidden only when that clip ends,
 * after the state has exited. The cactus also hides the joystick meanwhile, and the flytrap runs
 * its tail, whose curl follows the move input.
 */
namespace Game;

/// <summary>A grown plant is on the player's side, and wilts when it is left.</summary>
public abstract class PlantOccupiedState : MonoStateComponent
{
    protected FlytrapDataSet Plant { get; private set; }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Plant = Main.GetDataSet<FlytrapDataSet>();
        Main.AddTag("Player");
        Main.GetDataSet<AgentTargetableDataSet>().IsTargetable = true;
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        Plant.Clipster.Play(Plant.WiltingAnimation, OnWiltingEnd);
        Plant.PlantTopObject.SetActive(true);
        Plant.PlantAnimator.SetTrigger("Grow");
    }

    /// <summary>The end event is also raised during a fade-out, if the plant was occupied again.</summary>
    private void OnWiltingEnd()
    {
        // Without this check, a plant taken again while wilting would lose its model in use.
        if (!Main.ContainsTag("Occupied"))
            Plant.FlyTrapModel.SetActive(false);
    }
}

public sealed class CactusOccupiedState : PlantOccupiedState
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        HostObjects.ShowJoystick(false);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        HostObjects.ShowJoystick(true);
    }
}

public sealed class FlytrapOccupiedState : PlantOccupiedState
{
    private const float StandingCurl = 0.75f;
    private const float MovingCurl = 0.3f;

    private AgentPlayerInputData _inputData;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _inputData = Main.GetDataSet<AgentPlayerInputData>();
        // Needed from the second occupation on: the last exit disabled the tail, and
        // FlytrapGrowingState has exited before its clip ends, so it does not enable it again.
        Plant.TailRig!.Enabled = true;
        this.OnUpdate(s => s.Curl());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        Plant.TailRig!.Enabled = false;
    }

    private void Curl() =>
        Plant.TailRig!.Curling = MathUtil.Near(_inputData.MoveInput, Vector3.Zero) ? StandingCurl : MovingCurl;
}
