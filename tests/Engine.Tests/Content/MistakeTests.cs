using static Tidemark.Engine.Tests.SampleParts;

namespace Tidemark.Engine.Tests;

/// <summary>What authors are told, word by word: they work with these messages every day.</summary>
public sealed class MistakeTests
{
    private const string Palm = """
        layer: PlayerTrigger
        Harvest: { root: /Body }
        /Body: { /Tree: { Painted: palm } }
        /Timer: { Painted }
        """;

    [Theory]
    // Broken lines
    [InlineData("/A: { Painted: x\n/B:", "(1,5): This '{' is never closed.")]
    [InlineData("/A: { Sampler: { levels: [1 } }", "(1,29): Expected ']' here.")]
    [InlineData("/A: { Painted Door }", "(1,7): There is no component 'Painted Door'.")]
    [InlineData("/A: { Painted: { shape: \"x\" color: red } }", "(1,29): A comma is missing before this.")]
    [InlineData("/A: { Painted,, Door }", "(1,15): A value is missing before this comma.")]
    [InlineData("/A:\n  Painted \"x\"\n  Door:", "(2,3): Expected a name followed by ': ' here.")]
    [InlineData("/A:\n  tag: x\n    Door:\n  Painted:", "(3,5): This line is indented too far, or the line above it already has a value.")]
    [InlineData("/A:\n\tDoor:", "(2,1): Indent with spaces, not with tabs.")]
    [InlineData("  /A:\n/B:", "(2,1): This line is indented less than the first one.")]
    [InlineData("/A: { Painted: \"x }", "(1,5): This '{' is never closed.", "(1,16): This quote is not closed in its line.")]
    [InlineData("/A: { Painted: \"x\\y\" }", "(1,18): '\\y' means nothing here; write a backslash as '\\\\'.")]
    [InlineData("/A: { tag: *x }", "(1,12): A text that begins with '*' needs quotes.")]
    [InlineData("/A:\n  tag: a: b", "(2,9): Nothing may follow the value here; a text with ': ' in it needs quotes.")]
    [InlineData("/A:\n/B:\n/A:", "(3,1): '/A' is already written in line 1.")]
    // Names
    [InlineData("Door:\n/A:", "(1,1): A scene holds only objects, written '/Door:'.")]
    [InlineData("/A: { Dor }", "(1,7): There is no component 'Dor'. Did you mean 'Door'?")]
    [InlineData("/A: { Transform }", "(1,7): There is no component 'Transform'.")]
    [InlineData("/A: { positon: 0 1 0 }", "(1,7): An object has no property 'positon'. Did you mean 'position'?")]
    [InlineData("/A: { Painted: { colr: ff0000 } }", "(1,18): Painted has no field 'colr'. Did you mean 'color'?")]
    [InlineData("/A: { Door: open }", "(1,13): Door takes no single value; write its fields by name.")]
    [InlineData("/A: { layer: Playr }", "(1,14): There is no layer 'Playr'. Did you mean 'Player'?")]
    [InlineData("/A: { prefab: Plam }", "(1,15): There is no prefab 'Plam'. Did you mean 'Palm'?")]
    [InlineData("/..:", "(1,1): '/..' is not a name for an object.")]
    [InlineData("/A: text", "(1,5): Expected properties, components or children here.")]
    [InlineData("/A: { at: }", "(1,11): 'at' needs a list of places, one for each copy.")]
    // Values
    [InlineData("/A: { Sampler: { speed: fast } }", "(1,25): 'fast' is not a number.")]
    [InlineData("/A: { Sampler: { count: 1.5 } }", "(1,25): '1.5' is not a whole number.")]
    [InlineData("/A: { Sampler: { speed: } }", "(1,25): The value is missing; expected a number.")]
    [InlineData("/A: { Sampler: { isOpen: True } }", "(1,26): 'True' is not true or false.")]
    [InlineData("/A: { Sampler: { amount: 3..1 } }", "(1,26): '3..1' is not a range such as 1..3.")]
    [InlineData("/A: { Sampler: { center: 1 2 } }", "(1,26): '1 2' is not three numbers such as '4 0 2'.")]
    [InlineData("/A: { Sampler: { color: sannd } }", "(1,25): 'sannd' is not a colour. Did you mean 'sand'?")]
    [InlineData("/A: { Sampler: { color: #ff0000\n  } }", "(1,25): The colour is missing. Write it without '#', which starts a comment.")]
    [InlineData("/A: { Sampler: { quality: 3 } }", "(1,27): Quality has no '3'.")]
    [InlineData("/A: { Sampler: { best: Wod } }", "(1,24): Cargo has no 'Wod'. Did you mean 'Wood'?")]
    [InlineData("/A: { Sampler: { prices: { Wod: 1 } } }", "(1,28): Cargo has no 'Wod'. Did you mean 'Wood'?")]
    [InlineData("/A: { Sampler: { prices: 4 } }", "(1,26): Expected names with values.")]
    [InlineData("/A: { Sampler: { curve: [0 0, 0 1] } }", "(1,31): The times of a curve must rise.")]
    [InlineData("/A: { Sampler: { curve: steep } }", "(1,25): A curve is a list of points such as [0 0, 0.5 1.2, 1 1], one number, or 'linear'.")]
    // References
    [InlineData("/A: { Level: { exit: /Gat }, /Gate: { Door } }", "(1,22): 'A' has no child 'Gat'. Did you mean '/Gate'?")]
    [InlineData("/A: { Level: { exit: /Knob }, /Gate: { /Knob } }", "(1,22): 'A' has no child 'Knob'. Did you mean '/Gate/Knob'?")]
    [InlineData("/A: { Level: { exit: .. } }", "(1,22): 'A' has nothing above it in this file.")]
    [InlineData("/A: { Level: { exit: ../../B } }", "(1,22): 'Test' has nothing above it in this file.")]
    [InlineData("/A: { Level: { exit: Gate }, /Gate: { Door } }", "(1,22): There is no prefab 'Gate'. Did you mean the child '/Gate'?")]
    [InlineData("/A: { Level: { exit: /Gate }, /Gate: { Painted, Sampler } }", "(1,22): '/Gate' has no IOpenable; it has Painted, Sampler.")]
    [InlineData("/A: { Level: { plants: ~/* } }", "(1,24): There is no Harvest below 'Test'.")]
    [InlineData("/A: { Level: { plants: /Palm }, /Palm: { prefab: Palm, at: [0 0, 2 0] } }", "(1,24): This leaves out '/Palm 2'. To mean all copies, put them below one object and write its path with '/*'.")]
    [InlineData("/A: { Level: { shop: Shp } }", "(1,22): There are no settings 'Shp'. Did you mean 'Shop'?")]
    [InlineData("/A: { Harvest }", "(1,7): Harvest on 'A' needs a value for 'root'.")]
    [InlineData("/A: { Harvest: { root: ., pieces: [{ chips: [] }] } }", "(1,36): Piece in Harvest on 'A' needs a value for 'object'.")]
    // Prefabs
    [InlineData("/A: { prefab: Palm, /Timr: { Door } }", "(1,21): 'A' comes with '/Timer'. Did you mean it? If not, choose a name that differs more.")]
    [InlineData("/A: { prefab: Palm, remove: /Bodi }", "(1,29): 'A' has no '/Bodi' to remove. Did you mean '/Body'?")]
    [InlineData("/A: { prefab: Palm, /Body/Tre: { Door } }", "(1,21): 'A' has no '/Body/Tre' to change. Did you mean '/Body/Tree'?")]
    [InlineData("/A: { prefab: Palm, /Timer: { prefab: Palm } }", "(1,39): '/Timer' exists already; remove it first to put a prefab in its place.")]
    [InlineData("/A: { prefab: Palm, remove: /Body }", "(1,5): Harvest on 'A' needs a value for 'root'.")]
    public void EachMistakeNamesItsPlaceAndTheLikelyCure(string scene, params string[] expected)
    {
        var content = Library(("Palm.prefab.yaml", Palm), ("Test.scene.yaml", scene), ("Shop.settings.yaml", ""), ("Sea.palette.yaml", "sand: f8dfa6"));
        Assert.Equal(expected.Select(line => "Test.scene.yaml" + line), content.Check().Select(error => error.ToString()));
    }

    [Fact]
    public void AFileFailsWithAllMistakesOfWhatItUses()
    {
        var content = Library(
            ("World/Beach.scene.yaml", "/Palm: { prefab: Palm, position: far }\n/Bush: { prefab: Palm }"),
            ("Economy/Palm.prefab.yaml", "Sampler: { drops: [{ effect: Dust }], count: many }"),
            ("Economy/Dust.prefab.yaml", "Harvest: { type: Dirt }"),
            ("Other.scene.yaml", "/A: { Nothing }"));
        using var world = new World(content);

        var error = Assert.Throws<ContentException>(() => world.LoadScene("Beach"));
        Assert.Equal(
            """
            Economy/Dust.prefab.yaml(1,18): Cargo has no 'Dirt'.
            Economy/Palm.prefab.yaml(1,46): 'many' is not a whole number.
            World/Beach.scene.yaml(1,34): 'far' is not three numbers such as '4 0 2'.
            """, error.Message, ignoreLineEndingDifferences: true);
        Assert.Empty(world.Scenes);
        Assert.Equal(4, content.Check().Count);
    }

    [Fact]
    public void OnlyAnUnbreakableTextMayMakeALineLong()
    {
        var word = new string('a', 250);
        var content = Library(("A.scene.yaml", $"/A:\n  tag: {word}\n/B: {{ tag: {word} }}"));
        Assert.StartsWith("A.scene.yaml(3,201): This line has 263 letters", Assert.Single(content.Check()).ToString());
    }

    [Fact]
    public void PrefabsCannotContainThemselves()
    {
        var content = Library(
            ("Egg.prefab.yaml", "Level: { spare: Hen }"),
            ("Hen.prefab.yaml", "Harvest: { root: . }\n/Nest: { prefab: Egg }"),
            ("Box.prefab.yaml", "/Box: { prefab: Box }"),
            ("A.recipe.yaml", "parts: B"),
            ("B.recipe.yaml", "parts: [A]"));
        Assert.Equal(
            [
                "B.recipe.yaml(1,9): The recipe 'A' would contain itself.",
                "Box.prefab.yaml(1,17): Prefab 'Box' would contain itself, or refers to a prefab that contains it.",
                "Hen.prefab.yaml(2,18): Prefab 'Egg' would contain itself, or refers to a prefab that contains it.",
            ], content.Check().Select(error => error.ToString()));
    }

    [Fact]
    public void APrefabMayLeaveAValueOpenForItsUsers()
    {
        var content = Library(
            ("Plant.prefab.yaml", "Harvest:"),
            ("Good.scene.yaml", "/A: { prefab: Plant, Harvest: { root: . } }"),
            ("Bad.scene.yaml", "/A: { prefab: Plant }"));
        Assert.Equal("Bad.scene.yaml(1,5): Harvest on 'A' needs a value for 'root'.", Assert.Single(content.Check()).ToString());
        Assert.Throws<ContentException>(() => content.FindPrefab("Plant"));

        content.AddText("Copied.scene.yaml", "/A: { Level: { spare: Plant } }");
        Assert.Equal(["Bad.scene.yaml", "Plant.prefab.yaml"], content.Check().Select(error => error.File));
    }

    [Fact]
    public void FilesThatCannotBeContentAreReported()
    {
        using var platform = new Platform();
        var folder = Directory.CreateDirectory(Path.Combine(platform.DataFolder, "content/Economy")).Parent!.FullName;
        File.WriteAllText(Path.Combine(folder, "Palm.prefab.yaml"), "Door:");
        File.WriteAllText(Path.Combine(folder, "Economy/Palm.prefab.yaml"), "Door:");
        File.WriteAllText(Path.Combine(folder, "Economy/Bush.prefb.yaml"), "Door:");
        File.WriteAllText(Path.Combine(folder, "Economy/Broken.recipe.yaml"), "weight: -1");
        File.WriteAllText(Path.Combine(folder, "Economy/Shopp.settings.yaml"), "weight: -1");
        File.WriteAllText(Path.Combine(folder, "Economy/table.csv"), "\uFEFFid,en");
        var content = Library();
        content.AddFolder(folder);
        Assert.Equal(
            [
                "Economy/Broken.recipe.yaml(1,1): Nothing weighs less than nothing.",
                "Economy/Bush.prefb.yaml(1,1): There is no kind of file 'prefb'. Did you mean 'prefab'?",
                "Economy/Shopp.settings.yaml(1,1): There is no settings class 'Shopp'. Did you mean 'Shop'?",
                "Palm.prefab.yaml(1,1): 'Economy/Palm.prefab.yaml' has the same name.",
            ], content.Check().Select(error => error.ToString()));
        Assert.Equal("id,en", content.ReadText("Economy/table.csv"));
        Assert.Equal("id,en", content.ReadText("table.csv"));
        Assert.Null(content.ReadBytes("../table.csv"));
        Assert.Throws<ArgumentException>(() => content.AddText("Bush.prefb.yaml", ""));
    }
}
