namespace Tidemark.Engine.Tests;

public class TextTests
{
    private const string Card = """
        /Card:
          Canvas:
          /Panel:
            Box: { size: 200 0 }
            Column: { fitsHeight: true }
            /Label: { Text: { value: Bring wood to the mill, size: 20 } }
        """;

    [Fact]
    public void ACardGrowsWithItsText()
    {
        using var world = Open(out var label);
        var panel = label.Transform.Parent!.SceneObject.GetComponent<Box>()!;
        Assert.Equal(2 * 20 * TextLayout.LineHeight, panel.Rect.Height, 3);      // two lines for 22 letters of 10 units

        label.Value = "Bring wood";
        world.Tick();
        Assert.Equal(20 * TextLayout.LineHeight, panel.Rect.Height, 3);
    }

    [Fact]
    public void ALabelIsBuiltAgainOnlyWhenItChanges()
    {
        using var world = Open(out var label);
        world.Tick();
        var version = label.Sheet.Mesh.Version;

        label.Value = "Bring wood to the mill";
        label.Transform.LocalPosition += new System.Numerics.Vector3(5, 0, 0);
        world.Run(1);
        Assert.Equal(version, label.Sheet.Mesh.Version);

        label.Value = "Done";
        world.Tick();
        Assert.Equal(version + 1, label.Sheet.Mesh.Version);
    }

    [Theory]
    [InlineData("Wood", float.PositiveInfinity, 40, 24)]
    [InlineData("<b>Wood</b> and stone", 100, 80, 48)]
    public void ATextIsMeasuredWithoutBeingShown(string value, float room, float width, float height)
    {
        using var world = Open(out var label);
        var size = label.Measure(value, room);

        Assert.Equal((width, height), (size.X, size.Y));
    }

    private static World Open(out Text label)
    {
        var content = new ContentLibrary();
        content.AddText("Card.scene.yaml", Card);
        var world = new World(content) { ThrowsErrors = true };
        world.LoadScene("Card");
        label = world.Find<Text>()!;
        world.Tick();
        return world;
    }
}
