using System.IO;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>A GPU program compiled from the shader files embedded in this assembly.</summary>
public sealed unsafe class ShaderProgram
{
    private const string Version = "#version 330\n";
    private readonly Dictionary<string, int> _locations = [];
    private readonly Shader _shader;

    /// <summary>Takes a vertex shader and one or more files that are concatenated into the fragment shader.</summary>
    public ShaderProgram(string vertex, params ReadOnlySpan<string> fragment)
    {
        var source = Version;
        foreach (var file in fragment)
            source += Read(file);
        _shader = Raylib.LoadShaderFromMemory(Version + Read(vertex), source);
        if (!Raylib.IsShaderValid(_shader) || _shader.Id == Rlgl.GetShaderIdDefault())
            throw new InvalidOperationException($"The shader {vertex} with {fragment[^1]} doesn't compile");
    }

    /// <summary>Binds the program. Call it before setting uniforms.</summary>
    public void Use() => Rlgl.EnableShader(_shader.Id);

    public void Set(string name, float value) =>
        Rlgl.SetUniform(Location(name), &value, (int)ShaderUniformDataType.Float, 1);

    public void Set(string name, Vector2 value) =>
        Rlgl.SetUniform(Location(name), &value, (int)ShaderUniformDataType.Vec2, 1);

    public void Set(string name, Vector3 value) =>
        Rlgl.SetUniform(Location(name), &value, (int)ShaderUniformDataType.Vec3, 1);

    public void Set(string name, Vector4 value) =>
        Rlgl.SetUniform(Location(name), &value, (int)ShaderUniformDataType.Vec4, 1);

    public void Set(string name, in Matrix4x4 value) =>
        Rlgl.SetUniformMatrix(Location(name), Matrix4x4.Transpose(value));

    /// <summary>Binds a texture to a slot. The graphics library doesn't use slots 8 and up.</summary>
    public void SetTexture(string name, uint texture, int slot)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Rlgl.SetUniform(Location(name), &slot, (int)ShaderUniformDataType.Int, 1);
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

    private int Location(string name)
    {
        if (!_locations.TryGetValue(name, out var location))
            _locations[name] = location = Raylib.GetShaderLocation(_shader, name);
        return location;
    }
}
