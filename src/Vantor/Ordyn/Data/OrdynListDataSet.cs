namespace Vantor;

/// <summary>A list that belongs to a main.</summary>
public class OrdynListDataSet<TValue> : MBDataSet
{
    [Serialized]
    private protected List<TValue> _list = [];

    public List<TValue> List => _list;

    public int Count => _list.Count;

    public TValue Get(int index) => _list[index];

    public void Set(int index, TValue value) => _list[index] = value;

    public void Add(TValue value) => _list.Add(value);

    public void Remove(TValue value) => _list.Remove(value);

    public void RemoveAt(int index) => _list.RemoveAt(index);

    public bool Contains(TValue value) => _list.Contains(value);
}

/// <summary>All components of one type below a main; collected once on the template, not per instance.</summary>
public class OrdynComponentListDataSet<TComponent> : OrdynListDataSet<TComponent>
    where TComponent : Component
{
    protected override void OnConfigureEditorData(IMainBehaviour? main)
    {
        base.OnConfigureEditorData(main);
        if (Alive(main))
            _list = [.. main.GetComponentsInChildren<TComponent>()];
    }
}

public sealed class OrdynMainCollidersDataSet : OrdynComponentListDataSet<Collider>;

public sealed class OrdynMainRigidbodiesDataSet : OrdynComponentListDataSet<Rigidbody>;
