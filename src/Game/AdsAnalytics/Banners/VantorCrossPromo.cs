/*
 * Places a rect where the promotion belongs and tells subscribers through two static events when
 * to show or hide it. The static methods act on the current instance and record the request in
 * _isShowing. Showing copies the pose of the simulator rect, measures the result in screen
 * percentages and raises onShow unless consent is active. When the simulator variable changes
 * during a show, the promotion is hidden and shown again at the new place.
 */
namespace Game;

/// <summary>Marks where a promotion for another game belongs. The subscribers of its events draw the promotion.</summary>
public sealed class VantorCrossPromo : InjectionPersistentSingleton<VantorCrossPromo>
{
    /// <summary>The rect by which the current screen positions the promotion; may be null.</summary>
    [Serialized]
    private VarField<RectTransformCVK, RectTransform> _crossPromoSimulator = new();

    [Serialized]
    private RectTransform? _crossPromoRect;

    [Serialized]
    private Image? _placeholderImage;

    [Serialized]
    private Image? _placeholderOutline;

    /// <summary>
    /// The pose read at initialization, used whenever no simulator rect is available.
    /// </summary>
    private Vector3 _defaultPos;
    private Quaternion _defaultRot = Quaternion.Identity;
    /// <summary>
    /// Set by the static methods only, even if consent held the show back, so a later simulator
    /// change tries again.
    /// </summary>
    private bool _isShowing;

    /// <summary>
    /// Static events outlive single objects, so a reset drops their subscribers.
    /// </summary>
    static VantorCrossPromo() => Runtime.OnReset(() => onShow = onHide = null);

    public static event Action? onShow;

    public static event Action? onHide;

    /// <summary>A singleton that is created on demand has no authored rect.</summary>
    private RectTransform PromoRect =>
        _crossPromoRect ??= (RectTransform)SceneObject.WithRectTransform("CrossPromo", Transform).Transform;

    /// <summary>
    /// Does nothing while there is no instance; the request is not kept for later.
    /// </summary>
    public static void ShowCrossPromoStatic()
    {
        instance?.ShowCrossPromo();
        instance?._isShowing = true;
    }

    public static void HideCrossPromoStatic()
    {
        instance?.HideCrossPromo();
        instance?._isShowing = false;
    }

    public void ShowCrossPromo()
    {
        SetCrossPromoToSimulatedRectTransform(_crossPromoSimulator.Variable?.Value);
        var angles = PromoRect.LocalEulerAngles;
        // The corners are measured with the Z rotation removed, because two opposite corners of a
        // turned rect do not give its width and height. The angle is put back afterwards and
        // passed on separately.
        PromoRect.LocalEulerAngles = angles with { Z = 0 };
        var rect = PromoRect.Rect;
        var (min, max) = (ScreenPercentage(rect.Min), ScreenPercentage(rect.Min + rect.Size));
        PromoRect.LocalEulerAngles = angles;
        // Measured points count from the bottom, so Y is flipped: corners (10, 20) and (40, 30)
        // give x 10, y 70, width 30 and height 10.
        ShowCrossPromo(min.X, 100 - max.Y, max.X - min.X, max.Y - min.Y, angles.Z);
    }

    /// <summary>The percentages count from the top left corner of the screen.</summary>
    public void ShowCrossPromo(
        float xPercentage,
        float yPercentage,
        float widthPercentage,
        float heightPercentage,
        float rotation
    )
    {
        if (Services.Consent.IsActive)
            Log.Error("GDPR is active, show cross promo won't continue!", this);
        else
            onShow?.Invoke();
    }

    public void HideCrossPromo() => onHide?.Invoke();

    /// <summary>
    /// Local values are copied as they are, with no conversion between the two parents.
    /// </summary>
    public void SetCrossPromoToSimulatedRectTransform(RectTransform? rect) =>
        (PromoRect.LocalPosition, PromoRect.LocalRotation) = Alive(rect)
            ? (rect.LocalPosition, rect.LocalRotation)
            : (_defaultPos, _defaultRot);

    /// <summary>
    /// Deactivates the whole promotion object, not just its image.
    /// </summary>
    public void DisablePlaceholderImage() => PromoRect.SceneObject.SetActive(false);

    /// <summary>An authoring aid that makes the target recognizable.</summary>
    public void CreatePlaceholderImage()
    {
        _placeholderImage?.Color = new Color(0, 1, 1);
        _placeholderOutline?.RectTransform.SizeDelta = new Vector2(6);
        var text = SceneObject.WithRectTransform("crossPromoText", PromoRect).AddComponent<Text>();
        (text.Value, text.Color) = ("Cross Promo Target", Color.Black);
        DisablePlaceholderImage();
    }

    protected override void OnInitializeInjected()
    {
        base.OnInitializeInjected();
        (_defaultPos, _defaultRot) = (PromoRect.LocalPosition, PromoRect.LocalRotation);
        // Removed before it is added, so that a repeated initialization does not leave two
        // handlers.
        _crossPromoSimulator.Variable?.onVariableValueChanged -= OnSimulatorChanged;
        _crossPromoSimulator.Get(null)?.onVariableValueChanged += OnSimulatorChanged;
        DisablePlaceholderImage();
    }

    protected override void OnInstanceDestroyedInjected()
    {
        base.OnInstanceDestroyedInjected();
        _crossPromoSimulator.Variable?.onVariableValueChanged -= OnSimulatorChanged;
        // Lets the subscribers take down a promotion whose marker is gone.
        HideCrossPromo();
        Log.Info("OnDestroy - " + this);
    }

    /// <summary>
    /// The argument is not needed, because ShowCrossPromo reads the variable itself.
    /// </summary>
    private void OnSimulatorChanged(RectTransform rect)
    {
        if (!_isShowing)
            return;
        HideCrossPromo();
        ShowCrossPromo();
    }

    private Vector2 ScreenPercentage(Vector2 localPoint)
    {
        var point = PromoRect.TransformPoint(new Vector3(localPoint, 0));
        // Only a canvas that is not drawn directly on the screen needs the camera; otherwise the
        // point already counts as pixels. On a 1080 by 1920 screen, pixel (270, 960) becomes (25,
        // 50).
        if (PromoRect.GetComponentInParent<Canvas>(true) is { IsOnScreen: false } && Camera.Main is { } camera)
            point = camera.WorldToScreenPoint(point);
        return new Vector2(point.X, point.Y) / Screen.Size * 100;
    }
}
