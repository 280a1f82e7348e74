using System.Numerics;
using Silk.NET.OpenGL;
using Texture = Tidemark.Engine.Texture;

namespace Tidemark.Desktop.Rendering;

/// <summary>One pair of shaders for each way to colour a flat picture. Each is made when it is first needed.</summary>
internal sealed class Paints(GL gl, ShaderText texts, Textures textures, string vertex, string fragment) : IDisposable
{
    private readonly ShaderProgram?[] _programs = new ShaderProgram?[Enum.GetValues<Paint>().Length];

    public ShaderProgram Use(Material? material)
    {
        var paint = material?.Paint ?? Paint.Plain;
        var program = _programs[(int)paint] ??= new ShaderProgram(gl, texts, vertex, fragment, $"#define PAINT {(int)paint}\n");
        program.Use();
        program.Set("uTexture", Units.Picture);
        if (material is not null)
            SetValues(program, material, paint);
        return program;
    }

    public void Dispose()
    {
        foreach (var program in _programs)
            program?.Dispose();
    }

    private void SetValues(ShaderProgram program, Material material, Paint paint)
    {
        switch (paint)
        {
            case Paint.Channels:
                SetColors("_OverlayRChannel", "_OverlayGChannel", "_OverlayBChannel");
                break;
            case Paint.Overlay:
                SetColors("_OverlayDarkestColor", "_OverlayBrightestColor", "");
                program.Set("uNumbers", material.Get("_OverlayIntensity"));
                break;
            case Paint.Fill:
                SetColors("_InactiveFillColor", "_OverlayColor", "");
                program.Set("uNumbers", new Vector4(material.Get("_FillProgress").X, material.Get("_OverlayIntensity").X, 0, 0));
                break;
            case Paint.Pattern:
                SetColors("_PatternColor", "_BackgroundColor", "");
                program.Set("uNumbers", material.Get("_Factor"));
                break;
            case Paint.Closing:
                program.Set("uNumbers", material.Get("_Fade"));
                break;
            case Paint.Masked when material.Values.TryGet("_MaskTex", out Texture? mask):
                textures.Bind(mask, Units.Second);
                program.Set("uSecond", Units.Second);
                break;
            case Paint.Halo:
                SetColors("_Color", "", "");
                break;
            case Paint.Clouds:
                program.Set("uNumbers", material.Get("_Drift"));
                break;
            case Paint.Reveal:
                program.Set("uNumbers", material.Get("_Position") with { Z = material.Get("_Radius").X });
                break;
        }

        void SetColors(string a, string b, string c)
        {
            program.Set("uColorA", material.Get(a));
            program.Set("uColorB", material.Get(b));
            program.Set("uColorC", material.Get(c));
        }
    }
}
