/*
 * Each time the main is entered, one material is drawn and passed to Paint for every tagged
 * renderer of the character's figure, so all suit parts match. Nothing happens if the list is
 * empty or the main has no humanoid figure.
 */
namespace Game;

/// <summary>Paints a character's suit with one material picked at random.</summary>
public sealed class RQSuitmateRandomColorSetter : MonoStateComponent
{
    private const string RendererTag = "SuitmateRandomColor";

    /// <summary>Only slots whose material has this in its name are painted.</summary>
    private const string SuitName = "Suitmate";

    [Serialized]
    private List<Material> _suitmateMaterialList = [];

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        if (
            _suitmateMaterialList.Count == 0
            || Main.GetDataSet<CharacterDataSet>().HumanoidCharacterInstance is not { } figure
        )
            return;
        var picked = _suitmateMaterialList.GetRandom();
        foreach (var renderer in figure.GetRenderersWithTag(RendererTag))
            Paint(renderer, picked);
    }

    /// <summary>
    /// Slots are matched by material name, case-sensitively, so skin or eyes keep theirs. A painted
    /// slot matches again on a later entry only if the picked material's name also contains
    /// SuitName.
    /// </summary>
    private void Paint(Renderer renderer, Material picked)
    {
        var materials = renderer.SharedMaterials;
        Log.Info("Setting " + renderer.Name, this);
        for (var i = 0; i < materials.Length; i++)
        {
            if (!materials[i].Name.Contains(SuitName))
                continue;
            Log.Info($"Setting {renderer.Name}'s material {materials[i]} to {picked.Name}", this);
            materials[i] = picked;
        }
        // The edited array is assigned back as a whole to put the new slots into effect.
        renderer.SharedMaterials = materials;
    }
}
