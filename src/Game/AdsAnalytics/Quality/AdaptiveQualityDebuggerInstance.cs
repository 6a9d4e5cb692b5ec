/*
 * Forwards both properties to variables owned elsewhere, so that an edit in the console changes
 * the live values and not a copy.
 */
namespace Game;

/// <summary>The adaptive quality as options of the debug console.</summary>
[DisplayName("Quality")]
public sealed class AdaptiveQualityDebuggerInstance
{
    private IVariable<int> _qualityRatingVar;
    private IVariable<float> _averageFPS;

    public int CurrentQualityRating
    {
        get => _qualityRatingVar.Value;
        set => _qualityRatingVar.Value = value;
    }

    public float AverageFPS
    {
        get => _averageFPS.Value;
        set => _averageFPS.Value = value;
    }

    /// <summary>
    /// Must run before either property is used, because both variables are null until then.
    /// </summary>
    public void Setup(IVariable<int> qualityRatingVar, IVariable<float> averageFPS) =>
        (_qualityRatingVar, _averageFPS) = (qualityRatingVar, averageFPS);
}
