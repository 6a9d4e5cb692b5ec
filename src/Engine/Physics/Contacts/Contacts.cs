using Jitter2.Collision;
using Jitter2.Dynamics;

namespace Engine;

/// <summary>Knows which colliders touch, and tells their objects after each step.</summary>
internal static class Contacts
{
    /// <summary>Handlers for the simulation's bodies, made once.</summary>
    public static readonly Action<Arbiter> Begin = WhenBegun;
    public static readonly Action<Arbiter> End = WhenEnded;

    private static readonly List<ContactPair> All = [];
    private static readonly Dictionary<(ulong, ulong), ContactPair> ByShapes = [];
    private static readonly Stack<ContactPair> Spare = new();
    private static readonly List<(SceneObject Receiver, ContactKinds Kind, Contact Contact)> Queue = [];
    private static readonly List<IDynamicTreeProxy> Near = [];
    private static readonly List<Component> Listeners = [];
    private static int _step;

    static Contacts() =>
        Runtime.OnReset(() =>
        {
            All.Clear();
            ByShapes.Clear();
            Spare.Clear();
            Queue.Clear();
        });

    /// <summary>Finds what triggers overlap, and queues all enter, stay and exit calls.</summary>
    public static void Gather()
    {
        _step++;
        foreach (var trigger in PhysicsWorld.Triggers)
            Search(trigger);
        var kept = 0;
        for (var i = 0; i < All.Count; i++)
            if (GoesOn(All[i]))
                All[kept++] = All[i];
            else
                Spare.Push(All[i]);
        All.RemoveRange(kept, All.Count - kept);
    }

    /// <summary>Makes the queued calls. Handlers may destroy, deactivate, re-parent and spawn.</summary>
    public static void Deliver()
    {
        for (var i = 0; i < Queue.Count; i++)
        {
            var (receiver, kind, contact) = Queue[i];
            if (receiver.IsDestroyed || !receiver.ActiveInHierarchy)
                continue;
            Listeners.AddRange(receiver.ComponentList);
            foreach (var listener in Listeners)
                if (!listener.IsDestroyed)
                    Notify(listener, kind, contact);
            Listeners.Clear();
        }
        Queue.Clear();
    }

    public static ContactKinds WantedBy(List<Component> components)
    {
        var kinds = ContactKinds.None;
        foreach (var component in components)
            kinds |=
                (component is ITriggerEnter or ITriggerEnter2D ? ContactKinds.TriggerEnter : 0)
                | (component is ITriggerStay or ITriggerStay2D ? ContactKinds.TriggerStay : 0)
                | (component is ITriggerExit or ITriggerExit2D ? ContactKinds.TriggerExit : 0)
                | (component is ICollisionEnter or ICollisionEnter2D ? ContactKinds.CollisionEnter : 0)
                | (component is ICollisionStay or ICollisionStay2D ? ContactKinds.CollisionStay : 0)
                | (component is ICollisionExit or ICollisionExit2D ? ContactKinds.CollisionExit : 0);
        return kinds;
    }

    /// <summary>Drops a collider's contacts without an exit.</summary>
    public static void Forget(Collider collider)
    {
        if (collider.Touches == 0)
            return;
        foreach (var touch in All)
            if (touch.A == collider || touch.B == collider)
                Release(touch);
    }

    /// <summary>Queues what there is to tell of a touch in this step; false when it was the last.</summary>
    private static bool GoesOn(ContactPair touch)
    {
        if (touch.IsForgotten)
            return false;
        if (!touch.IsSolid)
            touch.IsOver = touch.SeenIn != _step;
        // One that is over before it was told of begins now, and ends with the next step.
        if (touch.IsOver && touch.WasNotified)
        {
            Announce(touch, touch.IsSolid ? ContactKinds.CollisionExit : ContactKinds.TriggerExit);
            Release(touch);
            return false;
        }
        if (touch.WasNotified)
            Announce(touch, touch.IsSolid ? ContactKinds.CollisionStay : ContactKinds.TriggerStay);
        else
            Announce(touch, touch.IsSolid ? ContactKinds.CollisionEnter : ContactKinds.TriggerEnter);
        touch.WasNotified = true;
        return true;
    }

    private static void Announce(ContactPair touch, ContactKinds kind)
    {
        var (a, b) = (touch.A, touch.B);
        var (notifiesA, notifiesB) = (HasHandler(a, kind), HasHandler(b, kind));
        if (!notifiesA && !notifiesB)
            return;
        if (kind == ContactKinds.CollisionStay)
            Measure(touch);
        if (kind is ContactKinds.TriggerEnter or ContactKinds.TriggerStay)
        {
            touch.Point = b.ClosestPoint(a.Bounds.Center);
            touch.Velocity = VelocityOf(b) - VelocityOf(a);
        }
        if (notifiesA)
            Post(a, kind, new Contact(b, a, touch.Point, touch.Normal, touch.Velocity));
        if (notifiesB)
            Post(b, kind, new Contact(a, b, touch.Point, -touch.Normal, -touch.Velocity));
    }

    private static void Post(Collider collider, ContactKinds kind, in Contact contact)
    {
        Queue.Add((collider.SceneObject, kind, contact));
        if (collider.Owner is { } body && body.SceneObject != collider.SceneObject)
            Queue.Add((body.SceneObject, kind, contact));
    }

    private static bool HasHandler(Collider collider, ContactKinds kind) =>
        ((collider.SceneObject.ContactInterest | (collider.Owner?.SceneObject.ContactInterest ?? 0)) & kind) != 0;

    private static Vector3 VelocityOf(Collider collider) => collider.Owner?.Velocity ?? Vector3.Zero;

    private static void Search(Collider trigger)
    {
        var shape = trigger.Shape!;
        Near.Clear();
        PhysicsWorld.Simulation.DynamicTree.Query(Near, shape.WorldBoundingBox);
        foreach (var proxy in Near)
        {
            var other = ((ColliderShape)proxy).Collider;
            if (other == trigger || (other.IsTrigger && other.Shape!.ShapeId < shape.ShapeId))
                continue;
            if (other.Owner == trigger.Owner || !PhysicsWorld.Meet(trigger, other) || !Overlap(shape, other.Shape!))
                continue;
            TouchOf(trigger, other).SeenIn = _step;
        }
    }

    private static bool Overlap(ColliderShape a, ColliderShape b)
    {
        var (bodyA, bodyB) = (a.RigidBody, b.RigidBody);
        return NarrowPhase.Overlap(a, b, bodyA.Orientation, bodyB.Orientation, bodyA.Position, bodyB.Position);
    }

    private static void WhenBegun(Arbiter arbiter)
    {
        var key = arbiter.Handle.Data.Key;
        if (ByShapes.ContainsKey((key.Key1, key.Key2)))
            return;
        var touch = TouchOf(ColliderOf(arbiter.Body1, key.Key1), ColliderOf(arbiter.Body2, key.Key2));
        touch.IsSolid = true;
        touch.Arbiter = arbiter;
        Measure(touch);
    }

    private static void WhenEnded(Arbiter arbiter)
    {
        var key = arbiter.Handle.Data.Key;
        if (!ByShapes.Remove((key.Key1, key.Key2), out var touch))
            return;
        touch.IsOver = true;
        touch.Arbiter = null;
    }

    private static Collider ColliderOf(RigidBody body, ulong id)
    {
        foreach (var shape in body.Shapes)
            if (shape.ShapeId == id)
                return ((ColliderShape)shape).Collider;
        throw new InvalidOperationException("A contact names a shape that its body doesn't have");
    }

    /// <summary>Reads the first contact point and the bodies' speeds.</summary>
    private static void Measure(ContactPair touch)
    {
        if (touch.Arbiter is null)
            return;
        ref var contact = ref FirstPoint(ref touch.Arbiter.Handle.Data);
        touch.Point = touch.Arbiter.Body1.Position + contact.RelativePosition1;
        touch.Normal = -(Vector3)contact.Normal;
        touch.Velocity = touch.Arbiter.Body2.Velocity - touch.Arbiter.Body1.Velocity;
    }

    private static ref ContactData.Contact FirstPoint(ref ContactData data)
    {
        if ((data.UsageMask & ContactData.MaskContact0) != 0)
            return ref data.Contact0;
        if ((data.UsageMask & ContactData.MaskContact1) != 0)
            return ref data.Contact1;
        if ((data.UsageMask & ContactData.MaskContact2) != 0)
            return ref data.Contact2;
        if ((data.UsageMask & ContactData.MaskContact3) != 0)
            return ref data.Contact3;
        return ref data.Contact0;
    }

    /// <summary>The pair's record, new when they touch for the first time.</summary>
    private static ContactPair TouchOf(Collider a, Collider b)
    {
        var key = (a.Shape!.ShapeId, b.Shape!.ShapeId);
        if (ByShapes.TryGetValue(key, out var touch))
            return touch;
        touch = Spare.TryPop(out var spare) ? spare : new ContactPair();
        (touch.A, touch.B) = (a, b);
        (touch.IsSolid, touch.IsOver, touch.WasNotified) = (false, false, false);
        touch.Normal = Vector3.Zero;
        a.Touches++;
        b.Touches++;
        ByShapes.Add(key, touch);
        All.Add(touch);
        return touch;
    }

    private static void Release(ContactPair touch)
    {
        if (ByShapes.TryGetValue((touch.A.Shape!.ShapeId, touch.B.Shape!.ShapeId), out var held) && held == touch)
            ByShapes.Remove((touch.A.Shape.ShapeId, touch.B.Shape.ShapeId));
        touch.A.Touches--;
        touch.B.Touches--;
        touch.Arbiter = null;
        // The record waits to be used again and must not keep a level that has gone.
        (touch.A, touch.B) = (null!, null!);
    }

    private static void Notify(Component listener, ContactKinds kind, Contact contact)
    {
        try
        {
            if (contact.Own is Collider2D)
            {
                new Contact2D(contact).Notify(listener, kind);
                return;
            }
            switch (kind)
            {
                case ContactKinds.TriggerEnter:
                    (listener as ITriggerEnter)?.TriggerEnter(contact);
                    break;
                case ContactKinds.TriggerStay:
                    (listener as ITriggerStay)?.TriggerStay(contact);
                    break;
                case ContactKinds.TriggerExit:
                    (listener as ITriggerExit)?.TriggerExit(contact);
                    break;
                case ContactKinds.CollisionEnter:
                    (listener as ICollisionEnter)?.CollisionEnter(contact);
                    break;
                case ContactKinds.CollisionStay:
                    (listener as ICollisionStay)?.CollisionStay(contact);
                    break;
                default:
                    (listener as ICollisionExit)?.CollisionExit(contact);
                    break;
            }
        }
        catch (Exception error)
        {
            Log.Error(error, listener);
        }
    }
}
