namespace Game;

/// <summary>Reports attacks on a main and their origin, whether or not they deal damage.</summary>
public sealed class HittableDataSet : MBDataSet
{
    public event Action<IMainBehaviour, AttackEventArg>? onAttacked;

    public Vector3 LastHitSourcePosition { get; set; }

    public AttackEventArg LastAttackArgs { get; private set; }

    public void NotifyAttack(AttackEventArg attack)
    {
        LastAttackArgs = attack;
        LastHitSourcePosition = attack.HitSourcePosition;
        onAttacked?.Invoke(Main, attack);
    }
}

public readonly record struct AttackEventArg(IMainBehaviour? Attacker, Vector3 HitSourcePosition);
