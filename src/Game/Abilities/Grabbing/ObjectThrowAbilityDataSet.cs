namespace Game;

public sealed class ObjectThrowAbilityDataSet : MBDataSet
{
    /// <summary>An impulse: the object's mass times its speed.</summary>
    [Serialized]
    private float _throwForce;

    public float ThrowForce => _throwForce;
}
