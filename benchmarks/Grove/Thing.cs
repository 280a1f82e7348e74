namespace Tidemark.Benchmarks.Grove;

/// <summary>Shows a ready mesh.</summary>
internal sealed class Thing : Renderer
{
    public Mesh? Shape { get; set; }
    public bool CastsShadow { get; set; } = true;

    protected override void OnCreated()
    {
        if (Shape is not null)
            ShowMesh(Shape).CastsShadow = CastsShadow;
    }
}
