using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Where the fields of an object or of a boxed value begin; each field lies at a fixed distance from here.</summary>
internal static class FieldAddress
{
    public static ref byte Of(object owner) => ref Unsafe.As<Body>(owner).First;

    private sealed class Body
    {
        public byte First;
    }
}
