/*
 * Adds two points, two colliders and a direction to EffectState, with each property reading and
 * writing the one _data field.
 */
namespace Vantor;

/// <summary>An effect with a position and direction.</summary>
public class PositionalEffectState : EffectState
{
    private PositionalEffectData _data;

    public PositionalEffectData PositionalEffectData
    {
        get => _data;
        // Replaces all the positional values at once, so assign it before setting single
        // properties, or their values are lost.
        set => _data = value;
    }

    public Vector3 SourcePoint
    {
        get => _data.SourcePoint;
        set => _data.SourcePoint = value;
    }

    public Collider? SourceCollider
    {
        get => _data.SourceCollider;
        set => _data.SourceCollider = value;
    }

    public Collider? OtherCollider
    {
        get => _data.OtherCollider;
        set => _data.OtherCollider = value;
    }

    public Vector3 Point
    {
        get => _data.Point;
        set => _data.Point = value;
    }

    public Vector3 EffectDirection
    {
        get => _data.EffectDirection;
        set => _data.EffectDirection = value;
    }
}
