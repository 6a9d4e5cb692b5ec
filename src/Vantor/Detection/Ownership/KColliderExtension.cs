using System.Diagnostics.CodeAnalysis;

namespace Vantor;

/// <summary>Resolves a collider's owner. Only the collider's own object is searched, never its parents.</summary>
public static class KColliderExtension
{
    public static Transform GetPointedRootTransform(this Collider collider) =>
        collider.GetComponent<IReferencePointer<Transform>>()?.GetFinal() ?? collider.Transform;

    /// <summary>The direct owner, which may belong to another main in turn.</summary>
    public static void GetPointedColliderOwner(
        this Collider collider,
        out IMainBehaviour? owner,
        out Transform ownerTransform
    )
    {
        var pointer = collider.GetComponent<IColliderOwnerPointer>();
        owner = pointer is null ? collider.GetComponent<IMainBehaviour>() : pointer.Owner;
        ownerTransform = owner?.Transform ?? collider.Transform;
    }

    /// <summary>The main at the end of the ownership chain; returns false if there is none.</summary>
    public static bool GetFinalPointedColliderOwner(
        this Collider collider,
        [NotNullWhen(true)] out IMainBehaviour? owner,
        out Transform ownerTransform
    )
    {
        var pointer = collider.GetComponent<IColliderOwnerPointer>();
        owner = pointer is null ? collider.GetComponent<IMainBehaviour>() : pointer.GetFinalOwner();
        ownerTransform = owner?.Transform ?? collider.Transform;
        return Alive(owner);
    }

    /// <summary>The main that was hit, or its relative under the key; returns false if that is the caller itself.</summary>
    public static bool GetNonSelfRootRelativeMain(
        this Collider collider,
        IMainBehaviour self,
        RelationKey hitRelative,
        [NotNullWhen(true)] out IMainBehaviour? target
    )
    {
        target = collider.GetPointedRootTransform().GetComponent<IMainBehaviour>();
        if (target?.GetComponent<RelationObject>() is { } relations && relations.ContainsKey(hitRelative))
            target = relations.GetRelation(hitRelative)?.OwnerMain;
        return Alive(target) && target != self;
    }
}
