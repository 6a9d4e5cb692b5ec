/*
 * Keeps two pieces of grabbing state and mirrors each one as a tag on the main. Both setters go
 * through Change with their event first, then write the tag from the stored field. Code that only
 * knows the main can therefore test the tags instead of this data set.
 */
namespace Game;

/// <summary>Whether a character may pick up loose objects, and the one it holds.</summary>
public sealed class ObjectGrabberDataSet : MBDataSet
{
    [Serialized]
    private GenericKey _canGrabTag;

    [Serialized]
    private bool _canGrab;

    /// <summary>On the main while it holds an object.</summary>
    [Serialized]
    private GenericKey _grabbingObjectTag;

    private IMainBehaviour? _grabbedObject;

    public event Action<IMainBehaviour, bool, bool>? onCanGrabChanged;
    public event Action<IMainBehaviour, IMainBehaviour?, IMainBehaviour?>? onGrabbedObjectChanged;

    public bool CanGrab
    {
        get => _canGrab;
        set
        {
            Change(ref _canGrab, value, onCanGrabChanged);
            ModifyMainTag(_canGrabTag.ID, _canGrab);
        }
    }

    public IMainBehaviour? GrabbedObject
    {
        get => _grabbedObject;
        set
        {
            Change(ref _grabbedObject, value, onGrabbedObjectChanged);
            ModifyMainTag(_grabbingObjectTag.ID, _grabbedObject is not null);
        }
    }

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        // The serialized value reaches the field without passing through the setter, so its tag
        // has to be written here.
        ModifyMainTag(_canGrabTag.ID, _canGrab);
    }
}
