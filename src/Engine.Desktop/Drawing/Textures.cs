/*
 * Maps engine textures to GPU texture ids. `Get` hands back a render target's own id at once; for
 * other textures it finds the cached entry and uploads the pixels only if the version has changed.
 * `Load` creates the texture on first use.
 */
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Caches engine textures on the GPU and uploads them again when they change.</summary>
internal sealed unsafe class Textures
{
    /// <summary>
    /// Weak keys, so caching a texture here doesn't keep it alive.
    /// </summary>
    private readonly ConditionalWeakTable<Texture, Entry> _entries = [];

    public uint Get(Texture texture)
    {
        if (texture.RenderTargetId != 0)
            return texture.RenderTargetId;
        var entry = _entries.GetOrCreateValue(texture);
        if (entry.Version == texture.Version)
            return entry.Id;
        entry.Version = texture.Version;
        fixed (uint* pixels = texture.Pixels)
        {
            // Overwrites the existing storage and keeps the id, so the size has to stay what it
            // was at the first upload.
            if (entry.Id != 0)
                Rlgl.UpdateTexture(
                    entry.Id,
                    0,
                    0,
                    texture.Width,
                    texture.Height,
                    PixelFormat.UncompressedR8G8B8A8,
                    pixels
                );
            else
                entry.Id = Load(pixels, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8);
        }
        return entry.Id;
    }

    /// <summary>Creates a GPU texture with bilinear filtering.</summary>
    public static uint Load(void* pixels, int width, int height, PixelFormat format)
    {
        var texture = Rlgl.LoadTexture(pixels, width, height, format, 1);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        return texture;
    }

    private sealed class Entry
    {
        public uint Id;
        /// <summary>
        /// Matches no version from 0 up, so a new entry gets uploaded.
        /// </summary>
        public int Version = -1;
    }
}
