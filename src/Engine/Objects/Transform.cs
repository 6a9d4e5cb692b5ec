/*
 * Keeps a scene object's pose within a tree: local position, rotation and scale are stored, and
 * the world values are a cache computed from them. The setters and SetParent mark the transform
 * and its descendants dirty through Invalidate, and the next read of a world value runs Refresh,
 * which brings the ancestors up to date first. World setters convert into the parent's space and
 * end in the local setters. Notify tells the physics parts linked from Watcher what changed, while
 * physics writes its own results through SetPose, which skips that for the moved object.
 */
using System.Diagnostics;

namespace Engine;

/// <summary>A scene object's position, rotation, scale and parent.</summary>
public class Transform : Component
{
    private readonly List<Transform> _children = [];
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Vector3 _position;
    private Quaternion _rotation = Quaternion.Identity;
    private Vector3 _lossyScale = Vector3.One;
    /// <summary>
    /// True while the cached world values are out of date. A dirty transform has only dirty
    /// descendants, which lets Invalidate stop early; Refresh keeps this rule by cleaning the
    /// parent along with the child.
    /// </summary>
    private bool _isDirty;

    /// <summary>The head of the linked list of active physics parts on this object.</summary>
    internal PhysicsPart? Watcher { get; private set; }

    public Transform? Parent { get; private set; }

    public ListView<Transform> Children => new(_children);

    public int ChildCount => _children.Count;

    public Transform Root => Parent is null ? this : Parent.Root;

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            _localPosition = MathUtil.Finite(value, _localPosition);
            Invalidate();
            Notify(PoseChange.Position);
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            _localRotation = MathUtil.Valid(value);
            Invalidate();
            Notify(PoseChange.Rotation);
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            _localScale = MathUtil.Finite(value, _localScale);
            Invalidate();
            Notify(PoseChange.Scale);
        }
    }

    /// <summary>In degrees: roll (Z), then pitch (X), then yaw (Y).</summary>
    public Vector3 LocalEulerAngles
    {
        get => MathUtil.ToEuler(_localRotation);
        set => LocalRotation = MathUtil.Euler(value);
    }

    public Vector3 Position
    {
        get
        {
            Refresh();
            return _position;
        }
        // Under an unrotated parent at (10, 0, 0) with scale 2, a world position of (14, 0, 0) is
        // stored as (2, 0, 0).
        set => LocalPosition = Parent is null ? value : Parent.InverseTransformPoint(value);
    }

    public Quaternion Rotation
    {
        get
        {
            Refresh();
            return _rotation;
        }
        // World rotation is parent times local, so the parent's inverse goes on the left: under a
        // parent with a yaw of 90 degrees, a world yaw of 120 is stored as 30.
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * MathUtil.Valid(value);
    }

    public Vector3 EulerAngles
    {
        get => MathUtil.ToEuler(Rotation);
        set => Rotation = MathUtil.Euler(value);
    }

    /// <summary>The product of all scales up to the root.</summary>
    public Vector3 LossyScale
    {
        get
        {
            Refresh();
            return _lossyScale;
        }
    }

    /// <summary>The local-to-world matrix.</summary>
    public Matrix4x4 ToWorld =>
        Matrix4x4.CreateScale(LossyScale)
        * Matrix4x4.CreateFromQuaternion(Rotation)
        * Matrix4x4.CreateTranslation(Position);

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = MathUtil.LookRotation(value);
    }

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public int SiblingIndex
    {
        // Counts among the parent's children, or among the scene's roots without a parent; 0 if
        // there is neither.
        get => Parent?._children.IndexOf(this) ?? SceneObject.RootScene?.IndexOf(SceneObject) ?? 0;
        set
        {
            if (Parent is null)
            {
                SceneObject.RootScene?.Move(SceneObject, value);
                return;
            }
            Parent._children.Remove(this);
            // The limit is the count after the removal, so the last place is reachable: for A, B,
            // C, moving A to 2 (or to 9) gives B, C, A.
            Parent._children.Insert(Math.Clamp(value, 0, Parent._children.Count), this);
            AssertLinks();
        }
    }

    public Transform GetChild(int index) => _children[index];

    /// <summary>
    /// Reparents the transform, to the scene root if the parent is null. Keeps either the world pose or the local one.
    /// </summary>
    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        if (IsDestroyed)
            return;
        // A destroyed parent counts as null, so the object moves to the scene root.
        if (!Alive(parent))
            parent = null;
        // A parentless object that is in no scene's root list must pass, because the code below is
        // what adds it to a scene.
        if (parent == Parent && (parent is not null || SceneObject.RootScene is not null))
            return;
        if (parent is not null && parent.IsChildOf(this))
        {
            Log.Error($"{Name} can't be parented to itself or a descendant", this);
            return;
        }
        // Read everything that depends on the old place before Detach; afterwards the world pose
        // would be computed without the old parent.
        var (position, rotation, scale) = (Position, Rotation, LossyScale);
        var wasActive = SceneObject.ActiveInHierarchy;
        var scene = SceneObject.Scene;
        Detach();
        if (parent is not null)
        {
            Parent = parent;
            parent._children.Add(this);
        }
        else if (!SceneObject.IsTemplate)
        {
            (scene ?? Scenes.Active).Add(SceneObject);
        }
        Invalidate();
        if (keepWorld)
        {
            // Must come before SetPose, whose Refresh caches the world scale from this value. A
            // world scale of 6 under a parent scale of 2 becomes a local scale of 3.
            _localScale = MathUtil.Finite(
                parent is null ? scale : MathUtil.Divide(scale, parent.LossyScale),
                _localScale
            );
            SetPose(position, rotation);
        }
        AssertLinks();
        // SetPose doesn't notify this object's own parts, and with keepWorld off nothing else has,
        // so they are told here.
        Notify(PoseChange.Ancestor);
        LifeCycle.Reparented(SceneObject, wasActive);
    }

    /// <summary>
    /// Also true for the transform itself, which is how SetParent rejects parenting to itself.
    /// </summary>
    public bool IsChildOf(Transform other)
    {
        for (var node = this; node is not null; node = node.Parent)
            if (node == other)
                return true;
        return false;
    }

    /// <summary>Finds a descendant by a path such as "Body/Head"; null if it doesn't exist.</summary>
    public Transform? Find(string path)
    {
        Transform? node = this;
        // Takes the first child with a matching name at each level and never backtracks: if only
        // the second of two "Body" children has a "Head", "Body/Head" gives null. An empty path
        // gives this transform.
        foreach (var segment in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
            node = node?._children.Find(child => child.Name == segment);
        return node;
    }

    public void SetPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        Position = position;
        Rotation = rotation;
    }

    /// <summary>Sets local position, rotation and scale at once.</summary>
    public void SetLocalPose(in Pose pose)
    {
        _localPosition = MathUtil.Finite(pose.Position, _localPosition);
        _localRotation = MathUtil.Valid(pose.Rotation);
        _localScale = MathUtil.Finite(pose.Scale, _localScale);
        // One pass after all three writes, so that physics parts get a single combined change.
        Invalidate();
        Notify(PoseChange.Position | PoseChange.Rotation | PoseChange.Scale);
    }

    public Vector3 TransformPoint(Vector3 local)
    {
        Refresh();
        // Scale, then rotate, then move; InverseTransformPoint undoes these steps in the opposite
        // order.
        return _position + Vector3.Transform(local * _lossyScale, _rotation);
    }

    public Vector3 InverseTransformPoint(Vector3 world)
    {
        Refresh();
        return MathUtil.Divide(Vector3.Transform(world - _position, Quaternion.Inverse(_rotation)), _lossyScale);
    }

    /// <summary>Transforms a direction to world space, ignoring scale.</summary>
    public Vector3 TransformDirection(Vector3 local) => Vector3.Transform(local, Rotation);

    public Vector3 InverseTransformDirection(Vector3 world) => Vector3.Transform(world, Quaternion.Inverse(Rotation));

    /// <summary>
    /// Multiplying on the right turns the object about its own axes, not its parent's.
    /// </summary>
    public void Rotate(Vector3 eulerAngles) => LocalRotation *= MathUtil.Euler(eulerAngles);

    public void LookAt(Vector3 target) => Rotation = MathUtil.LookRotation(target - Position);

    /// <summary>Removes the transform from its parent or scene; the caller reattaches it.</summary>
    internal void Detach()
    {
        // Leaves the cached world values and the dirty flag alone, so a caller that reattaches the
        // transform must invalidate it.
        Parent?._children.Remove(this);
        Parent = null;
        SceneObject.RootScene?.Remove(SceneObject);
    }

    /// <summary>
    /// Unlinks a destroyed transform and keeps its world pose. A stale reference, such as a pooled object's last user,
    /// would otherwise keep its whole scene in memory.
    /// </summary>
    internal void Isolate()
    {
        (_localPosition, _localRotation, _localScale) = (Position, Rotation, LossyScale);
        // The local values now equal the world pose, and reading that pose left the cache clean,
        // so nothing needs invalidating. A destroyed parent's child list is left alone.
        if (Parent is not { IsDestroyed: true })
            Detach();
        Parent = null;
        _children.Clear();
    }

    /// <summary>Adds a parentless transform as a child, keeping its local pose and running no callbacks.</summary>
    internal void Adopt(Transform child)
    {
        // The child must already be out of its old parent's list and its scene's roots; nothing
        // here removes it from them.
        child.Parent = this;
        _children.Add(child);
        child.Invalidate();
        child.AssertLinks();
    }

    internal void TakeLocalPose(Transform source)
    {
        (_localPosition, _localRotation, _localScale) = (
            source._localPosition,
            source._localRotation,
            source._localScale
        );
        // Descendants' physics parts may be notified by this, but this object's own are not.
        Invalidate();
    }

    /// <summary>Applies a world pose from physics, without notifying this object's physics parts.</summary>
    internal void SetPose(Vector3 position, Quaternion rotation)
    {
        if (Parent is null)
        {
            (_localPosition, _localRotation) = (position, rotation);
        }
        else
        {
            // InverseTransformPoint also refreshes the parent, so the next line can read its
            // cached rotation directly. Swapping the two could use a stale rotation.
            _localPosition = MathUtil.Finite(Parent.InverseTransformPoint(position), _localPosition);
            _localRotation = Quaternion.Normalize(Quaternion.Conjugate(Parent._rotation) * rotation);
        }
        Invalidate();
        Refresh();
    }

    internal void Watch(PhysicsPart part)
    {
        // The links live in the parts themselves, so a part must not be in a list already: adding
        // the head again would point it at itself, and Notify would never end.
        part.NextWatcher = Watcher;
        Watcher = part;
    }

    internal void Unwatch(PhysicsPart part)
    {
        if (Watcher == part)
            Watcher = part.NextWatcher;
        // Bridges the gap around the part: removing B from A, B, C links A to C. The part's own
        // link is cleared only afterwards, because it is needed here.
        for (var other = Watcher; other is not null; other = other.NextWatcher)
            if (other.NextWatcher == part)
                other.NextWatcher = part.NextWatcher;
        part.NextWatcher = null;
    }

    /// <summary>
    /// Reaches only this object's parts; those of descendants are told by Invalidate.
    /// </summary>
    internal void Notify(PoseChange change)
    {
        for (var part = Watcher; part is not null; part = part.NextWatcher)
            part.Note(change);
    }

    private void Invalidate()
    {
        // The descendants are dirty already, so repeated writes between two reads don't walk the
        // subtree again.
        if (_isDirty)
        {
            AssertChildrenAreDirty();
            return;
        }
        _isDirty = true;
        foreach (var child in _children)
        {
            child.Invalidate();
            child.Notify(PoseChange.Ancestor);
        }
    }

    private void Refresh()
    {
        if (!_isDirty)
            return;
        _isDirty = false;
        if (Parent is null)
        {
            (_position, _rotation, _lossyScale) = (_localPosition, _localRotation, _localScale);
            return;
        }
        // Must stay first: TransformPoint refreshes the parent, and through it all ancestors,
        // before the lines below read the parent's cached fields directly.
        _position = MathUtil.Finite(Parent.TransformPoint(_localPosition), _position);
        // Normalizing keeps rounding errors from building up down the hierarchy.
        _rotation = Quaternion.Normalize(Parent._rotation * _localRotation);
        // Multiplied axis by axis, ignoring rotation: a child turned 90 degrees about Z under a
        // scale of (2, 1, 1) still reports (2, 1, 1).
        _lossyScale = MathUtil.Finite(Parent._lossyScale * _localScale, _lossyScale);
        Debug.Assert(!Parent._isDirty, "A current pose needs a current parent");
    }

    /// <summary>Parents and children refer to each other, only roots belong to a scene, and there are no cycles.</summary>
    [Conditional("DEBUG")]
    private void AssertLinks()
    {
        // Checks both directions of the link, so call it only once the parent and its child list
        // have both been updated.
        foreach (var child in _children)
            Debug.Assert(child.Parent == this, $"{child.Name} is a child of {Name}, but has another parent");
        if (Parent is null)
            return;
        var siblings = Parent._children;
        Debug.Assert(siblings.Contains(this), $"{Name} is missing among its parent's children");
        Debug.Assert(siblings.IndexOf(this) == siblings.LastIndexOf(this), $"{Name} is its parent's child twice");
        Debug.Assert(SceneObject.RootScene is null, $"{Name} has a parent and is a root");
        Debug.Assert(!Parent.IsChildOf(this), $"{Name} is its own ancestor");
    }

    /// <summary>Invalidating stops at a dirty transform, so its whole subtree must be dirty.</summary>
    [Conditional("DEBUG")]
    private void AssertChildrenAreDirty()
    {
        foreach (var child in _children)
            Debug.Assert(child._isDirty, $"{child.Name} is current, but its parent is dirty");
    }
}
