namespace Vantor;

/// <summary>Move and look input from a player or an AI, before speed and rules are applied.</summary>
public class OrdynMoveInputDataSet : MBDataSet
{
    /// <summary>The move direction; a length of 1 is full speed.</summary>
    [Serialized]
    private Vector3 _moveInputPercentage;

    [Serialized]
    private Vector3 _lookInputDirection;

    /// <summary>In world space; its length is the strength, from 0 to 1.</summary>
    public Vector3 MoveInputPercentage
    {
        get => _moveInputPercentage;
        set => _moveInputPercentage = value;
    }

    public Vector3 LookInputDirection
    {
        get => _lookInputDirection;
        set => _lookInputDirection = value;
    }
}
