using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// The start address of the fields of an object or boxed value; each field is at a fixed offset from it.
/// </summary>
internal static class FieldAddress
{
    public static ref byte Of(object owner) => ref Unsafe.As<Body>(owner).First;

    private sealed class Body
    {
        public byte First;
    }
}
