namespace Vantor;

/// <summary>Applies an inverse-kinematics weight once per frame, automatically or when its driver calls it.</summary>
public abstract class IKBehaviour : Component, IAfterFrameTick
{
    [Serialized]
    private float _weight = 1;

    [Serialized]
    private float _verticalWeight = 1;

    [Serialized]
    private float _horizontalWeight = 1;

    /// <summary>Updates after every frame instead of waiting for <see cref="UpdateBehaviour"/>.</summary>
    [Serialized]
    private bool _selfLateUpdate;

    public float Weight
    {
        get => _weight;
        set => _weight = value;
    }

    public float VerticalWeight
    {
        get => _verticalWeight;
        set => _verticalWeight = value;
    }

    public float HorizontalWeight
    {
        get => _horizontalWeight;
        set => _horizontalWeight = value;
    }

    void IAfterFrameTick.AfterFrameTick()
    {
        if (_selfLateUpdate)
            OnUpdate();
    }

    public void UpdateBehaviour() => OnUpdate();

    protected abstract void OnUpdate();
}
