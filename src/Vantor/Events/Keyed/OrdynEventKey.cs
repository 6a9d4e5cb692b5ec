namespace Vantor;

/// <summary>Identifies a keyed event and declares its argument and return types.</summary>
public class OrdynEventKey : GenericKey
{
    [Serialized]
    private bool _mustBeGlobal;

    /// <summary>Name of the first argument's type; empty if there is none, as in the two fields below.</summary>
    [Serialized]
    private string _arg1Type = "";

    [Serialized]
    private string _arg2Type = "";

    [Serialized]
    private string _returnType = "";

    /// <summary>Forces the event into the global table, regardless of the address in the fields that use it.</summary>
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
