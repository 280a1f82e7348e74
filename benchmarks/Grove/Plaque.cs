namespace Tidemark.Benchmarks.Grove;

/// <summary>A plain box with round corners.</summary>
internal sealed class Plaque : Graphic
{
    protected override void Build(UiMesh mesh) => mesh.AddBox(Box.Rect, 9, Color);
}
