namespace Game;

/// <summary>What the player's stick asks of a character.</summary>
public sealed class AgentPlayerInputData : MBDataSet
{
    [Serialized]
    private Vector3 _moveInput;

    /// <summary>The stick as it is: x to the right, z up.</summary>
    public Vector3 AnalogInput { get; set; }

    /// <summary>The wished direction on the ground, as seen by the camera; its length is the stick's deflection.</summary>
    public Vector3 MoveInput
    {
        get => _moveInput;
        set => _moveInput = value;
    }

    /// <summary>Takes the stick's axes and turns them to where the camera looks.</summary>
    public void ReadStick(Camera? camera)
    {
        AnalogInput = StickInput.Analog;
        MoveInput = StickInput.SeenFrom(camera, AnalogInput);
    }
}
