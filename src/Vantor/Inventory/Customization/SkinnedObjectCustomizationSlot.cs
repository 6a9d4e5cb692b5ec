/*
 * Shows a skinned item by rebuilding its meshes on the character's rig. Adding an object first
 * clears a replaceable predecessor and its copies, then occupies the slot, creates the new copies
 * and destroys the object's original children. The animator is disabled during the swap, and the
 * motion is rebound afterwards, even if the slot refused the object.
 */
namespace Vantor;

/// <summary>Replaces its object's skinned meshes by copies that follow a character's rig.</summary>
public sealed class SkinnedObjectCustomizationSlot : CustomizationSlotBase
{
    [Serialized]
    private Transform _rootBoneTransform;

    /// <summary>The copies are made below it.</summary>
    [Serialized]
    private SceneObject _rigParent;

    [Serialized]
    private AnimatorMotion? _animatorMotion;

    /// <summary>Defaults to the first one below the rig's parent.</summary>
    [Serialized]
    private Animator? _animator;

    /// <summary>
    /// Its keys double as the list of copies to destroy when the object is replaced.
    /// </summary>
    private readonly Dictionary<SkinnedMeshRenderer, Bounds> _localBoundsDictionary = [];
    private bool _triedAnimatorGet;

    public override bool TryAddCustomizationObject(CustomizationObject customizationObject)
    {
        _animator?.Enabled = false;
        // Unbinding inside this call already runs Rebind once through the override below, before
        // the old copies are destroyed.
        if (TryDestroyCurrent())
        {
            // The copies hang below the rig's parent and not below the replaced object, so
            // destroying that object does not remove them.
            foreach (var copy in _localBoundsDictionary.Keys)
                Destroy(copy.SceneObject);
            _localBoundsDictionary.Clear();
            Log.Info("Destroyed older");
        }
        var isTaken = TryOccupy(customizationObject);
        if (isTaken)
            MoveMeshesToRig(customizationObject.SceneObject);
        _animator?.Enabled = true;
        Rebind();
        return isTaken;
    }

    public override bool TryUnbindCustomizationObject(string customizationKey, out CustomizationObject? unbindedObject)
    {
        if (!base.TryUnbindCustomizationObject(customizationKey, out unbindedObject))
            return false;
        Rebind();
        return true;
    }

    /// <summary>Restores the original local bounds of every copy.</summary>
    public void RefreshLocalBounds()
    {
        foreach (var (renderer, bounds) in _localBoundsDictionary)
            renderer.LocalBounds = bounds;
    }

    private void MoveMeshesToRig(SceneObject model)
    {
        // Collected before the copies are made but destroyed only after them, because the copies
        // are created from these meshes.
        var originals = model.GetChildSceneObjects(dontIncludeParent: true);
        foreach (
            var copy in SkinnedMeshUtility.CreateSkinnedMeshFromMeshObject(
                model,
                _rootBoneTransform,
                _rigParent.Transform
            )
        )
            if (copy?.GetComponent<SkinnedMeshRenderer>() is { } renderer)
                _localBoundsDictionary[renderer] = renderer.LocalBounds;
        originals.DestroyAllSceneObjects();
    }

    private void Rebind()
    {
        // The flag limits the search to one attempt, so a rig without an animator is not searched
        // again on each rebind.
        if (_animator is null && !_triedAnimatorGet)
            (_animator, _triedAnimatorGet) = (_rigParent.GetComponentInChildren<Animator>(), true);
        _animatorMotion?.Rebind();
    }
}
