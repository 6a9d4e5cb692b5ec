namespace Vantor;

/// <summary>Binds skinned meshes to another rig's bones of the same names; a bone that the rig lacks stays null.</summary>
public static class SkinnedMeshUtility
{
    /// <summary>Copies every skinned mesh of a model onto a rig; an entry is null where that failed.</summary>
    public static SceneObject?[] CreateSkinnedMeshFromMeshObject(
        SceneObject meshObject,
        Transform? rootBoneTransform,
        Transform targetRig
    ) =>
        Array.ConvertAll(
            meshObject.GetComponentsInChildren<SkinnedMeshRenderer>(),
            renderer => ProcessSkinnedMesh(renderer, rootBoneTransform, targetRig)
        );

    public static SceneObject? ProcessSkinnedMesh(
        SkinnedMeshRenderer injectedRenderer,
        Transform? targetBoneTransform,
        Transform targetRig
    )
    {
        var instance = EngineObject.Instantiate(injectedRenderer.SceneObject, targetRig);
        if (!EngineObject.Alive(targetBoneTransform))
        {
            Log.Error("Root object is not set!", instance);
            return null;
        }
        var renderer = instance.GetComponent<SkinnedMeshRenderer>()!;
        (renderer.Bones, renderer.RootBone) = (MatchBones(injectedRenderer, targetBoneTransform), targetBoneTransform);
        return instance;
    }

    /// <summary>Takes the bone names from the model's object that is named after the renderer's mesh.</summary>
    internal static void Bind(SkinnedMeshRenderer renderer, SceneObject model, Transform rig)
    {
        var meshName = renderer.SharedMesh?.Name ?? "";
        if (
            model.Transform.FindNamedTransformInChildren(meshName)?.GetComponent<SkinnedMeshRenderer>()
            is not { } source
        )
        {
            Log.Error($"{model.Name} has no skinned mesh named {meshName}.", renderer);
            return;
        }
        (renderer.Bones, renderer.RootBone) = (MatchBones(source, rig), Match(source.RootBone, rig));
    }

    private static Transform[] MatchBones(SkinnedMeshRenderer source, Transform rig) =>
        Array.ConvertAll(source.Bones, bone => Match(bone, rig)!);

    private static Transform? Match(Transform? bone, Transform rig) =>
        bone is null ? null : rig.FindNamedTransformInChildren(bone.Name);
}
