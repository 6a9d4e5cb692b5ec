namespace Game;

/// <summary>Tells that a main was attacked, whether or not it was hurt, and from where.</summary>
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
