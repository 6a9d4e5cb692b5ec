namespace Vantor;

/// <summary>Reports that a variable rejected an untyped value.</summary>
public sealed class BoxedValueSetException(string keyID) : Exception("Boxed Value Is has Problem" + keyID)
{
    public string KeyID => keyID;
}
