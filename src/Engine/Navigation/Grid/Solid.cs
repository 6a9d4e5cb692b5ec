namespace Engine;

/// <summary>A collider's shape in world space, as the scan sees it.</summary>
internal readonly struct Solid
{
    public readonly ColliderForm Form;
    public readonly Bounds Bounds;

    // The shape's local axes in world space.
    private readonly Vector3 _x;
    private readonly Vector3 _y;
    private readonly Vector3 _z;

    public Solid(in ColliderForm form)
    {
        Form = form;
        Bounds = new Bounds(form.Center, (Bounds.Reach(form.Half, form.Rotation) + new Vector3(form.Radius)) * 2);
        _x = Vector3.Transform(Vector3.UnitX, form.Rotation);
        _y = Vector3.Transform(Vector3.UnitY, form.Rotation);
        _z = Vector3.Transform(Vector3.UnitZ, form.Rotation);
    }

    /// <summary>Spheres and capsules are only obstacles.</summary>
    public bool CanBeGround => Form.Radius == 0;

    /// <summary>The heights at which a vertical line enters and leaves the box.</summary>
    public bool TryGetSpan(Vector2 point, out float bottom, out float top)
    {
        var offset = new Vector3(point.X - Form.Center.X, 0, point.Y - Form.Center.Z);
        (bottom, top) = (float.NegativeInfinity, float.PositiveInfinity);
        var isHit =
            Clip(Vector3.Dot(offset, _x), _x.Y, Form.Half.X, ref bottom, ref top)
            && Clip(Vector3.Dot(offset, _y), _y.Y, Form.Half.Y, ref bottom, ref top)
            && Clip(Vector3.Dot(offset, _z), _z.Y, Form.Half.Z, ref bottom, ref top);
        bottom += Form.Center.Y;
        top += Form.Center.Y;
        return isHit;
    }

    /// <summary>Whether the shape touches an upright capsule; exact for upright shapes and close for tilted ones.</summary>
    public bool Touches(Vector2 point, float lowCenter, float highCenter, float radius)
    {
        var onAxis = GroundPlane.ToWorld(point, Math.Clamp(Form.Center.Y, lowCenter, highCenter));
        onAxis.Y = Math.Clamp(ClosestOnCore(onAxis).Y, lowCenter, highCenter);
        var reach = radius + Form.Radius;
        return Vector3.DistanceSquared(onAxis, ClosestOnCore(onAxis)) < reach * reach;
    }

    private Vector3 ClosestOnCore(Vector3 point)
    {
        var offset = point - Form.Center;
        var local = new Vector3(Vector3.Dot(offset, _x), Vector3.Dot(offset, _y), Vector3.Dot(offset, _z));
        local = Vector3.Clamp(local, -Form.Half, Form.Half);
        return Form.Center + _x * local.X + _y * local.Y + _z * local.Z;
    }

    /// <summary>Narrows the span to the slab between two opposite faces.</summary>
    private static bool Clip(float origin, float direction, float half, ref float bottom, ref float top)
    {
        // The tolerance closes the seam between floor tiles that meet exactly on a cell's center.
        if (MathF.Abs(direction) < 1e-5f)
            return MathF.Abs(origin) <= half + 1e-3f;
        var (middle, extent) = (-origin / direction, half / MathF.Abs(direction));
        bottom = Math.Max(bottom, middle - extent);
        top = Math.Min(top, middle + extent);
        return bottom <= top;
    }
}
