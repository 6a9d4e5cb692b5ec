using System.IO;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>A program for the graphics card, put together from the shader files of this assembly.</summary>
public sealed unsafe class ShaderProgram
{
    private const string Version = "#version 330\n";
    private readonly Dictionary<string, int> _places = [];
    private readonly Shader _shader;

    /// <summary>Takes a vertex shader, and one or more files that make up the fragment shader.</summary>
    public ShaderProgram(string vertex, params ReadOnlySpan<string> fragment)
    {
        var source = Version;
        foreach (var file in fragment)
            source += Read(file);
        _shader = Raylib.LoadShaderFromMemory(Version + Read(vertex), source);
        if (!Raylib.IsShaderValid(_shader) || _shader.Id == Rlgl.GetShaderIdDefault())
            throw new InvalidOperationException($"The shader {vertex} with {fragment[^1]} doesn't compile");
    }

    /// <summary>For drawing calls of the library itself, between begin and end of shader mode.</summary>
    public Shader Shader => _shader;

    /// <summary>Must come before values are set.</summary>
    public void Use() => Rlgl.EnableShader(_shader.Id);

    public void Set(string name, float value) =>
        Rlgl.SetUniform(Place(name), &value, (int)ShaderUniformDataType.Float, 1);

    public void Set(string name, Vector2 value) =>
        Rlgl.SetUniform(Place(name), &value, (int)ShaderUniformDataType.Vec2, 1);

    public void Set(string name, Vector3 value) =>
        Rlgl.SetUniform(Place(name), &value, (int)ShaderUniformDataType.Vec3, 1);

    public void Set(string name, Vector4 value) =>
        Rlgl.SetUniform(Place(name), &value, (int)ShaderUniformDataType.Vec4, 1);

    public void Set(string name, in Matrix4x4 value) => Rlgl.SetUniformMatrix(Place(name), Matrix4x4.Transpose(value));

    /// <summary>Binds a texture to a slot; those from 8 on are free of the library's own use.</summary>
    public void SetTexture(string name, uint texture, int slot)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Rlgl.SetUniform(Place(name), &slot, (int)ShaderUniformDataType.Int, 1);
        Rlgl.ActiveTextureSlot(0);
    }

    private static string Read(string file)
    {
        using var stream =
            typeof(ShaderProgram).Assembly.GetManifestResourceStream(file)
            ?? throw new FileNotFoundException($"There is no shader file {file}");
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }

    private int Place(string name)
    {
        if (!_places.TryGetValue(name, out var place))
            _places[name] = place = Raylib.GetShaderLocation(_shader, name);
        return place;
    }
}
