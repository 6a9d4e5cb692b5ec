/*
 * Changes a graphic's alpha by assigning back an altered copy of its color.
 */
namespace Vantor;

public static class KImageExtensions
{
    public static void SetAlpha(this Graphic image, float alpha) => image.Color = image.Color.WithAlpha(alpha);

    public static float GetAlpha(this Graphic image) => image.Color.A;
}
