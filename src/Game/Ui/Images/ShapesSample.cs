using System.Numerics;

namespace Tidemark.Game;

internal sealed class ShapesSample : IScreenSample
{
    public void Open()
    {
        var scene = World.Current.LoadScene("SampleShapes");
        scene.Find("Screen/Grid/Hole/Shade")!.GetComponent<RectHoleImage>()!.FocusedRect = Rect.FromSize(new Vector2(-60, -50), new Vector2(120, 100));
    }
}
