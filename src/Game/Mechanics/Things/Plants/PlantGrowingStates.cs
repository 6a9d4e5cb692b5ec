namespace Game;

/// <summary>Grows a plant out of its sprout.</summary>
public abstract class PlantGrowingState : MonoStateComponent
{
    protected FlytrapDataSet Plant { get; private set; }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Plant = Main.GetDataSet<FlytrapDataSet>();
        Plant.FlyTrapModel.SetActive(true);
        Plant.PlantAnimator.SetTrigger("Wilt");
        Plant.Clipster.Play(Plant.GrowAnimation, OnGrowingEnd);
    }

    /// <summary>On a later occupation this is called after the state has exited.</summary>
    protected abstract void OnGrowingEnd();
}

public sealed class CactusGrowingState : PlantGrowingState
{
    protected override void OnGrowingEnd() => Plant.GrowingCompleted = true;
}

/// <summary>The flytrap is grown once its stalk follows the tentacle target.</summary>
public sealed class FlytrapGrowingState : PlantGrowingState
{
    private const float BlendSeconds = 0.3f;
    private const float FullBlend = 0.99f;

    protected override void OnGrowingEnd()
    {
        if (!IsRunning || Plant.TailRig is not { } tail)
            return;
        tail.Enabled = true;
        Tweens.Float(tail, tail.Amount, TentacleLash.RestAmount, BlendSeconds, amount => tail.Amount = amount);
        Tweens.Float(tail, tail.IKBlend, 1, BlendSeconds, blend => tail.IKBlend = blend);
        this.OnUpdate(s => s.Plant.GrowingCompleted |= s.Plant.TailRig!.IKBlend >= FullBlend);
    }
}
