namespace Game;

/// <summary>The stick input for a character.</summary>
public sealed class AgentPlayerInputData : MBDataSet
{
    [Serialized]
    private Vector3 _moveInput;

    /// <summary>Raw stick axes: x is right, z is up.</summary>
    public Vector3 AnalogInput { get; set; }

    /// <summary>Camera-relative direction on the ground plane; its length is the stick's deflection.</summary>
    public Vector3 MoveInput
    {
        get => _moveInput;
        set => _moveInput = value;
    }

    /// <summary>Reads the stick and converts it to camera-relative input.</summary>
    public void ReadStick(Camera? camera)
    {
        AnalogInput = StickInput.Analog;
        MoveInput = StickInput.SeenFrom(camera, AnalogInput);
    }
}
