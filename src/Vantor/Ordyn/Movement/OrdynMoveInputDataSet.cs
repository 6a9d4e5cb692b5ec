namespace Vantor;

/// <summary>What a player or a mind asks of a character, before speed and rules are applied.</summary>
public class OrdynMoveInputDataSet : MBDataSet
{
    [Serialized]
    private Vector3 _moveInputPercentage;

    [Serialized]
    private Vector3 _lookInputDirection;

    /// <summary>In the world; its length is the strength, from 0 to 1.</summary>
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
