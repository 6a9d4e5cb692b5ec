namespace Game;

/// <summary>Temporarily parents an object to a pivot.</summary>
internal struct Attachment
{
    private Transform? _attached;
    private Transform? _formerParent;
    private Vector3 _formerScale;

    /// <summary>The object takes the pivot's pose and keeps its world size.</summary>
    public void Attach(Transform attached, Transform? pivot)
    {
        if (!Alive(pivot))
            return;
        (_attached, _formerParent, _formerScale) = (attached, attached.Parent, attached.LocalScale);
        attached.SetPositionAndRotation(pivot.Position, pivot.Rotation);
        attached.SetParent(pivot);
    }

    public void Detach()
    {
        if (Alive(_attached))
        {
            _attached.SetParent(Alive(_formerParent) ? _formerParent : null);
            _attached.LocalScale = _formerScale;
        }
        this = default;
    }
}
