namespace Vantor;

/// <summary>Names a keyed event by its id, and says what the event carries.</summary>
public class OrdynEventKey : GenericKey
{
    [Serialized]
    private bool _mustBeGlobal;

    [Serialized]
    private string _arg1Type = "";

    [Serialized]
    private string _arg2Type = "";

    [Serialized]
    private string _returnType = "";

    /// <summary>The event lives in the global table only, whatever the fields that name it say.</summary>
    public bool MustBeGlobal => _mustBeGlobal;

    public string Arg1Type => _arg1Type;

    public string Arg2Type => _arg2Type;

    public string ReturnType => _returnType;

    public void SetupKey(string id, bool mustBeGlobal, string arg1Type, string arg2Type, string returnType)
    {
        ID = id;
        (_arg1Type, _arg2Type, _returnType, _mustBeGlobal) = (arg1Type, arg2Type, returnType, mustBeGlobal);
    }
}
