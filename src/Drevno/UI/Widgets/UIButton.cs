/*
 * Stores the images' colors on first use and derives each tint from them, then hands the state on
 * to the Button. Creation adopts the state the Button already has.
 */
namespace Drevno.UI;

/// <summary>Tints some images while the button on its object is not interactable.</summary>
public sealed class UIButton : Component
{
    [Serialized]
    public Image[] Images = [];

    /// <summary>Multiplies each image's own color.</summary>
    [Serialized]
    public Color UnInteractableColor;

    private Dictionary<Image, Color>? defaultColors;
    private bool interactable = true;

    public void SetInteractable(bool interactable)
    {
        Log.Info($"UI button {Name} Int : {interactable}", this);
        // The field starts as true, so a button created interactable needs no tinting.
        if (this.interactable == interactable)
            return;
        this.interactable = interactable;
        foreach (var (image, color) in DefaultColors())
        {
            // Starting from the stored color keeps tints from piling up: 0.8 with a tint of 0.5
            // becomes 0.4, and later 0.8 again.
            var tinted = color.ToVector() * (interactable ? Vector4.One : UnInteractableColor.ToVector());
            image.Color = new Color(tinted.X, tinted.Y, tinted.Z, tinted.W);
        }
        GetComponent<Button>()?.Interactable = interactable;
    }

    protected override void WhenCreated()
    {
        DefaultColors();
        SetInteractable(this.RequireComponent<Button>()?.Interactable ?? true);
    }

    /// <summary>
    /// Distinct is needed because ToDictionary throws on a duplicate key.
    /// </summary>
    private Dictionary<Image, Color> DefaultColors() =>
        defaultColors ??= Images.Distinct().ToDictionary(image => image, image => image.Color);
}
