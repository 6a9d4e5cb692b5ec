using System.Collections;

namespace Drevno;

/// <summary>Fades some renderers to a color, on copies of their materials.</summary>
public sealed class ECListener_ChangeMatColor : ECListener
{
    [Serialized]
    public Renderer[] Renderers = [];

    [Serialized]
    public Color TargetColor = new(0, 1, 0);

    /// <summary>The fraction of the remaining difference that is closed per second.</summary>
    [Serialized]
    public float LerpSpeed = 10;

    /// <summary>Seconds after which the fade stops, even if it is incomplete.</summary>
    [Serialized]
    public float LerpTime = 1;

    /// <summary>The material's color property.</summary>
    [Serialized]
    public string NameParameter = "_MainColor";

    private readonly List<Material> materials = [];

    public override void OnTotalCompleted() => StartRoutine(Fade());

    protected override void WhenStarted()
    {
        base.WhenStarted();
        foreach (var group in Renderers.GroupBy(renderer => (renderer.SharedMaterial, Color: StartColor(renderer))))
        {
            var source = group.Key.SharedMaterial;
            var copy = new Material(source) { Name = source.Name + "_Instance" };
            copy.SetColor(NameParameter, group.Key.Color);
            materials.Add(copy);
            foreach (var renderer in group)
                renderer.SharedMaterial = copy;
        }
    }

    /// <summary>A renderer shows its own color where its material has none.</summary>
    private Color StartColor(Renderer renderer) =>
        NameParameter == Material.BaseColorName && !renderer.SharedMaterial.Has(NameParameter)
            ? (renderer as Block)?.Color ?? Color.White
            : renderer.SharedMaterial.GetColor(NameParameter);

    private IEnumerator Fade()
    {
        for (var timer = LerpTime; timer > 0; )
        {
            timer -= Time.Delta;
            foreach (var material in materials)
                material.SetColor(
                    NameParameter,
                    Color.Lerp(material.GetColor(NameParameter), TargetColor, Math.Clamp(Time.Delta * LerpSpeed, 0, 1))
                );
            yield return null;
        }
    }
}
