/*
 * Adds three bone weights to the shared solver data, each starting at 1. Their setters only store:
 * unlike the inherited weights, they raise no event, so a reader must fetch them when needed.
 */
namespace Vantor;

/// <summary>Solver data with a weight for each bone of an arm.</summary>
public sealed class IKDataHand : IKDataBase
{
    [Serialized]
    private float _handWeight = 1;

    [Serialized]
    private float _lowerArmWeight = 1;

    [Serialized]
    private float _upperArmWeight = 1;

    public float HandWeight
    {
        get => _handWeight;
        set => _handWeight = value;
    }

    public float LowerArmWeight
    {
        get => _lowerArmWeight;
        set => _lowerArmWeight = value;
    }

    public float UpperArmWeight
    {
        get => _upperArmWeight;
        set => _upperArmWeight = value;
    }
}
