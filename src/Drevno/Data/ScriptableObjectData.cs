namespace Drevno;

/// <summary>An asset that holds one value for everything that refers to it.</summary>
public abstract class ScriptableObjectData<T> : DataAsset
{
    [Serialized]
    public T? SerializedData;

    /// <summary>Log every <see cref="SetData"/>.</summary>
    [Serialized]
    private bool debug;

    public Action<T?>? OnValueChanged { get; set; }

    /// <summary>The run-time value; writing it does not notify listeners.</summary>
    public T? Data { get; set; }

    public void SetData(T? value)
    {
        SerializedData = Data = value;
        OnValueChanged?.Invoke(value);
        if (debug)
            Log.Info($"{Name} new value : {value}", this);
    }

    protected override void WhenLoaded() => Data = SerializedData;
}
