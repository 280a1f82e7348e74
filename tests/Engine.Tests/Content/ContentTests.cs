using System.Numerics;
using static Tidemark.Engine.Tests.SampleParts;

namespace Tidemark.Engine.Tests;

public sealed class ContentTests
{
    private const string Palm = """
        layer: PlayerTrigger
        Harvest:                                  # a comment
          type: Fruit                             # and another
          root: /Body
          look: /Crown
          pieces:
          - object: /Body/Tree
            chips: /Chips/*
          - { object: ~/Body }
        /Body:
          /Tree:
        /Crown: { Painted: palm }
        /Chips:
          /Chip: { Painted: chip, at: [0 0.5 0, 0 1 0] }
        """;

    [Theory]
    [InlineData("count: -3", "-3")]
    [InlineData("speed: 12.5", "12.5")]
    [InlineData("limit: ~", "")]
    [InlineData("limit: 2", "2")]
    [InlineData("isOpen: true", "True")]
    [InlineData("label: on the beach, at 5:30 (#1)", "on the beach, at 5:30 (#1)")]
    [InlineData("label: 'it''s #1 '", "it's #1 ")]
    [InlineData("label: \"a\\n\\\"b\\\"\\\\\" # not this", "a\n\"b\"\\")]
    [InlineData("label: ''", "")]
    [InlineData("size: 4 2", "<4, 2>")]
    [InlineData("center: 1", "<1, 1, 1>")]
    [InlineData("center: 1 -2 .5", "<1, -2, 0.5>")]
    [InlineData("color: sand", "Color { R = 1, G = 0, B = 0.2, A = 1 }")]
    [InlineData("color: sand 0.5", "Color { R = 1, G = 0, B = 0.2, A = 0.5 }")]
    [InlineData("color: 00ff0033", "Color { R = 0, G = 1, B = 0, A = 0.2 }")]
    [InlineData("amount: 1..3", "MinMax { Min = 1, Max = 3 }")]
    [InlineData("amount: 2", "MinMax { Min = 2, Max = 2 }")]
    [InlineData("quality: Golden Heavy", "Golden, Heavy")]
    [InlineData("period: 01:30:00", "01:30:00")]
    [InlineData("levels: 4", "4")]
    [InlineData("levels: [4, 5, 6]", "4 5 6")]
    [InlineData("levels:\n    - 4\n    - 5", "4 5")]
    [InlineData("levels: []", "")]
    public void ValuesAreWrittenInManyForms(string written, string expected)
    {
        // Numbers look the same in every language.
        using var world = new World(Library(("Test.scene.yaml", $"/A:\n  Sampler:\n    {written}"), ("Sea.palette.yaml", "sand: ff0033")));
        var sampler = world.LoadScene("Test").GetComponent<Sampler>()!;
        var field = typeof(Sampler).GetFields().Single(field => string.Equals(field.Name, written[..written.IndexOf(':')], StringComparison.OrdinalIgnoreCase));
        var value = field.GetValue(sampler) is int[] numbers ? string.Join(' ', numbers) : FormattableString.Invariant($"{field.GetValue(sampler)}");
        Assert.Equal(expected, value);
    }

    [Fact]
    public void RecordsAndMapsAreChangedEntryByEntryAndListsAsAWhole()
    {
        using var world = new World(Library(
            ("Base.prefab.yaml", "Sampler: { prices: { Wood: 3, Fruit: 4 }, best: { type: Stone, chance: 0.5 }, drops: [Wood, { type: Fruit, chance: 0.2 }] }"),
            ("Test.scene.yaml", "/A: { prefab: Base }\n/B: { prefab: Base, Sampler: { prices: { Fruit: 5 }, best: { chance: 0.7 }, drops: Stone, enabled: false } }")));
        var scene = world.LoadScene("Test");
        Sampler Find(string name) => scene.Find(name)!.GetComponent<Sampler>()!;

        Assert.Equal("Stone 9, Wood 3, Fruit 4 | Stone 0.5 | Wood 1, Fruit 0.2 | True", Describe(Find("A")));
        Assert.Equal("Stone 9, Wood 3, Fruit 5 | Stone 0.7 | Stone 1 | False", Describe(Find("B")));

        static string Describe(Sampler sampler) => FormattableString.Invariant(
            $"{string.Join(", ", sampler.Prices.Select(price => $"{price.Key} {price.Value}"))} | {sampler.Best.Type} {sampler.Best.Chance} | {string.Join(", ", sampler.Drops.Select(drop => FormattableString.Invariant($"{drop.Type} {drop.Chance}")))} | {sampler.Enabled}");
    }

    [Fact]
    public void PrefabsAreCopiedChangedAndPlacedOnTheGround()
    {
        using var world = new World(Library(
            ("Palm.prefab.yaml", Palm),
            ("TallPalm.prefab.yaml", "prefab: Palm\nscale: 2\nHarvest: { type: Wood }\n/Crown: { Painted: tall }"),
            ("Beach.scene.yaml", """
                /Ground: { Slope }
                /Palm:
                  prefab: Palm
                  at:
                    - -6 2
                    - { position: 4 1, rotation: 90, /Crown: { Painted: bent } }
                    - 1 2 3
                /Palm 2: { tag: second }
                /Grove:
                  position: 10 0 0
                  /Old:
                    prefab: TallPalm
                    layer: Player
                    position: 2 0
                    remove: [/Chips, /Crown]
                    /Bird: { Door, /Wing }
                  /Gate: { Door }
                /Level: { Level: { plants: ~/*, exit: ../Grove/Gate:Door, spare: Palm } }
                """))) { ThrowsErrors = true };
        var beach = world.LoadScene("Beach");
        var level = beach.GetComponent<Level>()!;
        Assert.Equal(["Palm", "Palm 2", "Palm 3", "Old"], level.Plants.Select(plant => plant.Name));
        Assert.Equal([new(-6, -3, 2), new(4, 2, 1), new(1, 2, 3), new Vector3(12, 6, 0)], level.Plants.Select(plant => plant.Transform.Position));
        Assert.Equal(["palm", "bent", "palm", null], level.Plants.Select(plant => plant.Look?.Shape));
        Assert.Equal(Vector3.UnitX, Vector3.Round(level.Plants[1].Transform.Forward));
        Assert.Equal("second", level.Plants[1].SceneObject.Tag);
        Assert.Same(beach.Find("Grove/Gate")!.GetComponent<Door>(), level.Exit);

        var palm = level.Plants[0];
        Assert.Same(palm.SceneObject.Find("Body"), palm.Root.SceneObject);
        Assert.Equal(["Chip", "Chip 2"], palm.Pieces[0].Chips.Select(chip => chip.Name));
        Assert.Same(palm.SceneObject.Find("Chips/Chip 2"), palm.Pieces[0].Chips[1].SceneObject);

        var old = level.Plants[3];
        Assert.Equal((Cargo.Wood, 2f), (old.Type, old.Transform.LocalScale.Y));
        Assert.Empty(old.Pieces[0].Chips);
        Assert.Equal((Layers.IndexOf("Player"), Layers.IndexOf("PlayerTrigger")), (old.SceneObject.Find("Bird/Wing")!.Layer, old.Root.SceneObject.Layer));

        // The prefab in a field is a template for the game to copy.
        Assert.True(level.Spare!.SceneObject.IsTemplate);
        Assert.Equal(Cargo.Fruit, world.Instantiate(level.Spare, level.Transform).Type);
        Assert.Same(world.Content.FindPrefab("Palm"), level.Spare.SceneObject);
    }

    [Fact]
    public void SettingsMayBeSpreadOverFilesAndAreSharedByAll()
    {
        var content = Library(
            ("Shop.Fruit.settings.yaml", "prices: { Fruit: { price: 7 }, Wood: { batch: 5 } }"),
            ("Shop.settings.yaml", "offers: 3\nprices: { Wood: { price: 2 } }\nplant: Palm"),
            ("Palm.prefab.yaml", "Harvest: { root: . }\nLevel: { shop: Shop }"),
            ("Stew.recipe.yaml", "parts: [Salt, Salt]"),
            ("Salt.recipe.yaml", "weight: 1"));
        var shop = content.FindSettings<Shop>()!;
        Assert.Equal((3, 9, 2, 5), (shop.Offers, shop.Total, shop.Prices[Cargo.Wood].Price, shop.Prices[Cargo.Wood].Batch));
        Assert.Same(shop, content.FindPrefab("Palm")!.GetComponent<Level>()!.Shop);

        var stew = content.Find<Recipe>("Stew")!;
        Assert.Equal("Stew", stew.Name);
        Assert.Same(content.Find<Recipe>("Salt"), stew.Parts[0]);
        Assert.Same(stew.Parts[0], stew.Parts[1]);
        Assert.Null(content.Find<Recipe>("Pepper"));
        Assert.Null(content.FindPrefab("Bush"));
    }

    [Fact]
    public void WorldsOnSeveralThreadsMayCopyThePrefabsOfOneLibraryWhileItReads()
    {
        var content = new ContentLibrary(typeof(SampleParts).Assembly);
        content.AddText("Tree.prefab.yaml", "Harvest: { type: Wood, root: /Root }\n/Root:");
        var scenes = Enumerable.Range(0, 50).Select(number => $"Wood{number}").ToArray();
        foreach (var scene in scenes)
            content.AddText($"{scene}.scene.yaml", "/Tree: { prefab: Tree, at: [0 0, 1 0, 2 0, 3 0] }");
        Parallel.For(0, 8, thread =>
        {
            using var world = new World(content);
            foreach (var scene in scenes)
            {
                if (thread == 0)
                    content.ReadAhead(scene);
                var tree = world.Instantiate(content.FindPrefab("Tree")!);
                Assert.Same(tree.Find("Root"), tree.GetComponent<SampleParts.Harvest>()!.Root.SceneObject);
            }
        });
    }

    [Fact]
    public void FieldsMayNameAssetsThatAreMadeElsewhere()
    {
        var content = Library(("A.prefab.yaml", "Shown: { mesh: crate }"), ("B.prefab.yaml", "Shown: { mesh: crat }"));
        var crate = new Mesh("crate", [], []);
        content.AddAssets(name => name == "crate" ? crate : null, () => ["crate"]);
        Assert.Same(crate, content.FindPrefab("A")!.GetComponent<Shown>()!.Mesh);
        Assert.Equal("B.prefab.yaml(1,16): There is no Mesh 'crat'. Did you mean 'crate'?", Assert.Single(content.Check()).ToString());
    }

    public sealed class Shown : Component
    {
        [Authored] public Mesh Mesh = null!;
    }
}
