/*
 * Checks the meshes that the drawn widgets build, and the glint that runs over a card. Most tests
 * put one shape on a canvas with Draw, change a property and read the corners back through MeshOf.
 * Positions are counted from the middle of the shape, so expected numbers follow from its size.
 */
using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class ShapeTests
{
    /// <summary>
    /// The shape is 100 by 40 around its middle, so x runs from -50 to 50 and y from -20 to 20.
    /// </summary>
    private static UiBench Draw(string shape) => new($"/Screen: {{ Canvas:, /Shape: {{ Box: {{ anchor: Center, size: 100 40 }}, {shape} }} }}");

    /// <summary>
    /// Ticks first, so that a property set just before has reached the mesh. It reads the first
    /// sheet, so the shape must be the first thing drawn.
    /// </summary>
    private static UiMesh MeshOf(UiBench screen)
    {
        screen.World.Tick();
        return screen.World.Graphics.Canvases[0].Sheets[0].Mesh;
    }

    [Fact]
    public void CornersAreNeverLargerThanThePanel()
    {
        using var screen = Draw("RoundedRectImage: { leftTopRadius: 5 }");
        var corners = MeshOf(screen).Vertices.ConvertAll(corner => corner.Position);
        Assert.Equal((16, 54), (corners.Count, MeshOf(screen).Indices.Count));
        // Half circles, with nothing between their ends.
        Assert.Equal(new Vector2(-30, 0), corners[2]);
        Assert.Equal(corners[1], corners[12]);

        var panel = screen.Get<RoundedRectImage>("Screen/Shape");
        var version = MeshOf(screen).Version;
        panel.LeftTopRadius = 8;
        // Linked corners do not follow LeftTopRadius, so nothing is built anew. Once unlinked, the
        // 8 counts: -50 + 8 = -42 and 20 - 8 = 12.
        Assert.Equal(version, MeshOf(screen).Version);
        panel.IsCornersLinked = false;
        Assert.Equal(new Vector2(-42, 12), MeshOf(screen).Vertices[15].Position);
    }

    [Theory]
    [InlineData(0, 8, -50)]
    [InlineData(0.1f, 8, -40)]
    [InlineData(0.5f, 16, 0)]
    [InlineData(1.7f, 24, 50)]
    public void ABarEndsWhereItIsFull(float amount, int corners, float end)
    {
        using var screen = Draw("ProgressBarFillImage:");
        screen.Get<ProgressBarFillImage>("Screen/Shape").FillAmount = amount;
        var mesh = MeshOf(screen);
        Assert.Equal(corners, mesh.Vertices.Count);
        // The end is -50 + 100 * amount, so 0.1 gives -40. An amount of 1.7 is cut to 1 and ends
        // at 50.
        Assert.Equal(end, mesh.Vertices.Max(corner => corner.Position.X), 0.001);
    }

    [Theory]
    [InlineData("PlayerHealthBar, remove: HealthBar")]
    [InlineData("EnemyHealthBar, remove: HealthBar")]
    [InlineData("BossHealthBar")]
    public void TheLastOfSomebodysHealthIsSeenBesideTheBadge(string bar)
    {
        using var screen = UiBench.WithContent($"/Screen: {{ Canvas:, /Bar: {{ prefab: {bar} }} }}");
        screen.Get<TrailingFill>("Screen/Bar").Jump(0.01f);
        screen.World.Tick();
        // From the back: the bar, its trail, its fill and the badge.
        var ends = screen.World.Graphics.Canvases[0].Sheets.Take(4).Select(static sheet => sheet.Mesh.Vertices.Max(corner => Vector2.Transform(corner.Position, sheet.Now).X)).ToArray();
        // Even at one hundredth of the health the fill must reach 4 to 30 beyond the badge that
        // covers its beginning.
        Assert.InRange(ends[2] - ends[3], 4, 30);
    }

    [Fact]
    public void AShadeClosesAroundWhatThePlayerShallLookAt()
    {
        using var screen = Draw("RectHoleImage: { margin: 5, padding: 2, rectLerp: 0 }");
        var shade = screen.Get<RectHoleImage>("Screen/Shape");
        shade.FocusedRect = Rect.FromSize(new Vector2(10, -10), new Vector2(20, 20));
        // At rectLerp 0 the hole is the whole shape less the padding: -50 + 2 and -20 + 2.
        Assert.Equal(new Vector2(-48, -18), MeshOf(screen).Vertices[2].Position);
        shade.DoLerpRect(1, 0.2f);
        screen.Run(0.3f);
        var corners = MeshOf(screen).Vertices;
        // The focused rectangle runs from (10, -10) to (30, 10). The padding of 2 goes inwards
        // from it, the margin of 5 outwards: 10 + 2 = 12 and 30 + 5 = 35.
        Assert.Equal((new Vector2(12, -8), new Vector2(35, 15)), (corners[2].Position, corners[11].Position));
    }

    [Fact]
    public void AStarHasAtLeastTwoRays()
    {
        using var screen = Draw("RaysImage: { raysCount: 0, mode: Muddy }");
        Assert.Equal((7, 18), (MeshOf(screen).Vertices.Count, MeshOf(screen).Indices.Count));
        Assert.Equal(2, screen.Get<RaysImage>("Screen/Shape").RaysCount);
    }

    [Fact]
    public void AGlintGoesOnWhenItsCardIsSeenAgainAndStaysAwayOnceItWasStopped()
    {
        using var screen = new UiBench("""
            /Screen:
              Canvas:
              /Card: { Box: { size: 200 100 }, Image:, UIFlareFx: { targetTransform: ., flareTransform: /Glint, image: /Glint }, /Glint: { Box: { anchor: Center, size: 50 50 }, Image: } }
            """);
        var (card, glint) = (screen.Get<UIFlareFx>("Screen/Card"), screen.Get<Image>("Screen/Card/Glint"));
        screen.World.Clock.Pause(this);
        // Just outside the card on the left: half of 200 and half of 50 make 125. The glint moves
        // although the clock is paused.
        Assert.Equal(-125, glint.Box.Position.X);
        screen.Run(0.9f);
        Assert.Equal(0, glint.Color.A);
        screen.Run(0.3f);
        Assert.Equal(0.75f, glint.Color.A);
        Assert.True(card.Transform.LocalScale.X > 1);

        card.SceneObject.SetActive(false);
        Assert.Equal(1, card.Transform.LocalScale.X);
        card.SceneObject.SetActive(true);
        screen.Run(0.1f);
        // It shines after 0.1 seconds, so the first wait of more than 0.9 is not repeated.
        Assert.Equal(0.75f, glint.Color.A);
        card.StopFx();
        screen.Run(5);
        Assert.Equal((0, -125), (glint.Color.A, glint.Box.Position.X));
    }
}
