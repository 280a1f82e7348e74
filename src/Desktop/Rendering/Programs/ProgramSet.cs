using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>A vertex shader and a fragment shader, compiled together for each set of options that is needed.</summary>
internal sealed class ProgramSet(GL gl, ShaderText texts, string vertex, string fragment) : IDisposable
{
    private readonly ShaderProgram?[] _programs = new ShaderProgram?[(int)ShaderOptions.All + 1];

    public ShaderProgram Use(ShaderOptions options)
    {
        var known = _programs[(int)options];
        var program = known ?? (_programs[(int)options] = new ShaderProgram(gl, texts, vertex, fragment, Describe(options)));
        program.Use();
        if (known is not null)
            return program;
        program.Set("uShadowMap", Units.Shadow);
        program.Set("uGroundMap", Units.Ground);
        program.Set("uNoise", Units.Noise);
        program.Set("uJoints", Units.Joints);
        return program;
    }

    public void Dispose()
    {
        foreach (var program in _programs)
            program?.Dispose();
    }

    private static string Describe(ShaderOptions options)
    {
        return Define("JOINTS", ShaderOptions.Joints) + Define("SWAY", ShaderOptions.Sway) + Define("WATER", ShaderOptions.Water)
            + Define("CLEAR", ShaderOptions.Clear) + Define("LAMPS", ShaderOptions.Lamps) + Define("SOFT_SHADOWS", ShaderOptions.SoftShadows)
            + Define("OWN", ShaderOptions.Own);

        string Define(string name, ShaderOptions option) => $"#define {name} {((options & option) != 0 ? 1 : 0)}\n";
    }
}
