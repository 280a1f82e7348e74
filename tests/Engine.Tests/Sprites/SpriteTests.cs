namespace Tidemark.Engine.Tests;

public class SpriteTests
{
    [Fact]
    public void ASpriteIsADrawnSignOrThePictureOfAModel()
    {
        var content = new ContentLibrary();
        content.AddText("Close.sprite.yaml", "paths: [{ path: M16 16 L48 48, stroke: 13 }]");
        content.AddText("Close.model.yaml", "parts: []");
        content.AddText("Wood.model.yaml", "parts: []");
        content.AddText("Card.prefab.yaml", "WorldSprite: Wod");

        Assert.Equal(13, Assert.Single(content.Find<Sprite>("Close")!.Paths).Stroke);
        Assert.Same(content.Find<ModelRecipe>("Wood"), content.Find<Sprite>("Wood")!.Model);
        Assert.Same(content.Find<Sprite>("Wood"), content.Find<Sprite>("Wood"));
        Assert.Null(content.Find<Sprite>("Stone"));
        Assert.Equal("Card.prefab.yaml(1,14): There is no sprite 'Wod'. Did you mean 'Wood'?", Assert.Single(content.Check()).ToString());
    }

    [Theory]
    [InlineData("M14 14 L50 50", true)]
    [InlineData("M10,10 h4 V20 a8 8 0 1 0 16 0 Z m-3-4.5 l1 1", true)]
    [InlineData("L50 50", false)]
    [InlineData("M14 14 L50", false)]
    [InlineData("M14 14 X", false)]
    [InlineData("", false)]
    public void APathIsCheckedWhenItIsRead(string path, bool isRight) => Assert.Equal(isRight, PathData.TryParse(path, null, out _));

    [Fact]
    public void AnAtlasGrowsAndThenStartsAnew()
    {
        var atlas = new Atlas(64, startHeight: 32, mostHeight: 64);
        var first = atlas.Reserve(30, 30);
        atlas.Write(first, Enumerable.Repeat(new Color32(1, 2, 3), 900).ToArray());
        var before = atlas.Locate(first);
        PixelArea[] places = [first, atlas.Reserve(30, 28), atlas.Reserve(30, 30), atlas.Reserve(20, 30)];

        Assert.DoesNotContain(places, a => places.Any(b => a != b && a.X < b.X + b.Width && b.X < a.X + a.Width && a.Y < b.Y + b.Height && b.Y < a.Y + a.Height));
        Assert.Equal((1, 0, 64), (atlas.Version, atlas.Generation, atlas.Texture.Height));
        Assert.Equal(before.Height / 2, atlas.Locate(first).Height);
        // Nobody has drawn the smaller one, so there is nothing to copy.
        Assert.Null(atlas.Texture.Before);
        var (area, pixels) = Assert.Single(atlas.Texture.TakeFresh());
        Assert.Equal((new PixelArea(first.X - 1, first.Y - 1, 32, 32), default, new Color32(1, 2, 3)), (area, pixels[32], pixels[33]));

        atlas.Reserve(40, 30);
        Assert.Equal((2, 1), (atlas.Version, atlas.Generation));
        atlas.Reserve(40, 30);
        atlas.MakeRoom(128);
        Assert.Equal((2, 1), (atlas.Version, atlas.Generation));
        Assert.Throws<ArgumentException>(() => atlas.Reserve(65, 1));
    }

    [Fact]
    public void AnAtlasMakesRoomWhenItIsNearlyFullButNotWithoutEnd()
    {
        var atlas = new Atlas(64, startHeight: 32, mostHeight: 256);
        Assert.Equal(32, Fill(20));
        Assert.Equal(64, Fill(8));
        Assert.Equal(64, Fill(30));

        int Fill(int height)
        {
            atlas.Reserve(60, height);
            atlas.MakeRoom(64);
            return atlas.Texture.Height;
        }
    }
}
