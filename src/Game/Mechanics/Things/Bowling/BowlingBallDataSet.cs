/*
 * Holds the ball's scene references and push force, which the occupied state reads to show its
 * controls, change the meshes' material and move the ball.
 */
namespace Game;

public sealed class BowlingBallDataSet : MBDataSet
{
    [Serialized]
    private SceneObject _canvas;

    /// <summary>The hint of the first occupation.</summary>
    [Serialized]
    private SceneObject _text;

    /// <summary>Newtons at full stick deflection.</summary>
    [Serialized]
    private float _moveForce;

    [Serialized]
    public List<Renderer> BowlingMesh = [];

    /// <summary>
    /// Put on the meshes at each occupation.
    /// </summary>
    [Serialized]
    public Material OccupiedMaterial;

    [Serialized]
    private SceneObject _exitButton;

    public SceneObject Canvas => _canvas;

    public SceneObject Text => _text;

    public float MoveForce => _moveForce;

    public SceneObject ExitButton => _exitButton;
}
