using System.Numerics;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>A vertex and a fragment shader that work together.</summary>
internal sealed unsafe class ShaderProgram : IDisposable
{
    /// <summary>Where the <see cref="SceneValues"/> are bound.</summary>
    public const uint SceneBinding = 0;

    private readonly GL _gl;
    private readonly uint _id;
    private readonly Dictionary<string, int> _places = [];

    /// <param name="defines">Lines that switch parts of the shaders on and off.</param>
    /// <exception cref="StartException">The driver does not understand the shaders.</exception>
    public ShaderProgram(GL gl, ShaderText texts, string vertex, string fragment, string defines = "")
    {
        _gl = gl;
        _id = gl.CreateProgram();
        var stages = (Compile(ShaderType.VertexShader, defines + texts.Read(vertex)), Compile(ShaderType.FragmentShader, defines + texts.Read(fragment)));
        gl.AttachShader(_id, stages.Item1);
        gl.AttachShader(_id, stages.Item2);
        gl.LinkProgram(_id);
        gl.DeleteShader(stages.Item1);
        gl.DeleteShader(stages.Item2);
        if (gl.GetProgram(_id, ProgramPropertyARB.LinkStatus) == 0)
            throw Failure(gl.GetProgramInfoLog(_id));
        var scene = gl.GetUniformBlockIndex(_id, "Scene");
        if (scene != uint.MaxValue)
            gl.UniformBlockBinding(_id, scene, SceneBinding);
    }

    public void Use() => _gl.UseProgram(_id);
    public void Set(string name, int value) => _gl.Uniform1(Place(name), value);
    public void Set(string name, float value) => _gl.Uniform1(Place(name), value);
    public void Set(string name, Vector2 value) => _gl.Uniform2(Place(name), value);
    public void Set(string name, Vector4 value) => _gl.Uniform4(Place(name), value);
    public void Set(string name, in Matrix4x4 value)
    {
        fixed (Matrix4x4* first = &value)
            _gl.UniformMatrix4(Place(name), 1, false, (float*)first);
    }

    public void Set(string name, ReadOnlySpan<Vector3> values)
    {
        fixed (Vector3* first = values)
            _gl.Uniform3(Place(name), (uint)values.Length, (float*)first);
    }

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
            _gl.Uniform4(Place(name), (uint)values.Length, (float*)first);
    }

    public void Dispose() => _gl.DeleteProgram(_id);

    private int Place(string name)
    {
        if (!_places.TryGetValue(name, out var place))
            _places[name] = place = _gl.GetUniformLocation(_id, name);
        return place;
    }

    private uint Compile(ShaderType type, string text)
    {
        var shader = _gl.CreateShader(type);
        _gl.ShaderSource(shader, "#version 330 core\n" + text);
        _gl.CompileShader(shader);
        return _gl.GetShader(shader, ShaderParameterName.CompileStatus) != 0 ? shader : throw Failure(_gl.GetShaderInfoLog(shader));
    }

    private static StartException Failure(string reason)
    {
        Log.Warning(reason);
        return new StartException("The graphics driver of this machine cannot draw Tidemark, although it says that it knows OpenGL 3.3; a newer driver will help.");
    }
}
