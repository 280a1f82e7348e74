/*
 * Supplies the tests of content with types to fill from text: components, plain objects nested in
 * them, a settings asset and a content asset with its own file kind. The fields marked Authored
 * are the ones meant to be written in content, and their initializers are what stays when the text
 * says nothing. Library ties it together, for it builds a ContentLibrary over this assembly, where
 * these types live, and adds the given texts under their paths.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests;

/// <summary>Components, records and settings that only the tests of content know.</summary>
public static class SampleParts
{
    public enum Cargo { Wood, Fruit, Stone }

    [Flags]
    public enum Quality { None = 0, Golden = 1, Heavy = 2 }

    public sealed class Painted : Component
    {
        [Authored(IsMain = true)] public string Shape = "";
        [Authored] public Color Color = Color.White;
    }

    /// <summary>One field of every form.</summary>
    public sealed class Sampler : Component
    {
        [Authored] public int Count;
        [Authored] public float Speed = 1;
        [Authored] public float? Limit;
        [Authored] public bool IsOpen;
        [Authored] public string Label = "";
        [Authored] public Vector2 Size;
        [Authored] public Vector3 Center;
        [Authored] public Quaternion Tilt = Quaternion.Identity;
        [Authored] public Color Color;
        [Authored] public MinMax Amount;
        [Authored] public Curve Curve = Curve.Linear;
        [Authored] public Quality Quality;
        [Authored] public TimeSpan Period;
        /// <summary>
        /// Starts with an entry of its own, so that a test can tell whether written prices join the
        /// default or replace it.
        /// </summary>
        [Authored] public Dictionary<Cargo, int> Prices = new() { [Cargo.Stone] = 9 };
        [Authored] public Drop Best = new();
        [Authored] public List<Drop> Drops = [];
        [Authored] public int[] Levels = [];
    }

    public sealed class Drop
    {
        [Authored(IsMain = true)] public Cargo Type;
        [Authored] public float Chance = 1;
        [Authored] public SceneObject? Effect;
    }

    /// <summary>
    /// The authored fields are private and shown through getters, so content has to reach them
    /// without a public setter.
    /// </summary>
    public sealed class Harvest : Component
    {
        [Authored] private Cargo _type;
        [Authored] private Transform _root = null!;
        [Authored] private Painted? _look;
        [Authored] private List<Piece> _pieces = [];

        public Cargo Type => _type;
        public Transform Root => _root;
        public Painted? Look => _look;
        public IReadOnlyList<Piece> Pieces => _pieces;
    }

    public sealed class Piece
    {
        [Authored] public SceneObject Object = null!;
        [Authored] public Painted[] Chips = [];
    }

    /// <summary>
    /// Door carries this interface and Level.Exit asks for it, so a reference can be resolved by
    /// interface and not just by class.
    /// </summary>
    public interface IOpenable;

    public sealed class Door : Component, IOpenable;

    public sealed class Level : Component
    {
        [Authored] public List<Harvest> Plants = [];
        [Authored] public IOpenable? Exit;
        [Authored] public Harvest? Spare;
        [Authored] public Shop? Shop;
    }

    public sealed class Slope : Component, IGround
    {
        /// <summary>
        /// Rises evenly with x and ignores z: at x = 4 the ground is 2 high, and at x = -4 it is
        /// -2.
        /// </summary>
        public float HeightAt(float x, float z) => x / 2;
    }

    public sealed class Shop : SettingsAsset
    {
        [Authored] public int Offers;
        [Authored] public Dictionary<Cargo, Offer> Prices = [];
        [Authored] public Harvest? Plant;
        public int Total { get; private set; }

        /// <summary>
        /// Adds up the prices only, without their Batch, so offers of 3 and 4 give 7. It needs
        /// Prices to be filled already, and without offers the sum is 0.
        /// </summary>
        protected internal override void OnLoaded() => Total = Prices.Values.Sum(offer => offer.Price);
    }

    public sealed class Offer
    {
        [Authored] public int Price;
        [Authored] public int Batch = 1;
    }

    /// <summary>
    /// A recipe can hold other recipes, and so the same kind of asset can refer to itself through
    /// Parts.
    /// </summary>
    [ContentFile("recipe")]
    public sealed class Recipe : IContentAsset
    {
        [Authored] public List<Recipe> Parts = [];
        [Authored] public int Weight;
        public string Name { get; private set; } = "";

        public void OnLoaded(string name)
        {
            Name = name;
            // Zero is allowed. A negative weight throws from within the loading, which lets a test
            // see how an error of the asset itself is reported.
            if (Weight < 0)
                throw new FormatException("Nothing weighs less than nothing.");
        }
    }

    public static ContentLibrary Library(params (string Path, string Text)[] files)
    {
        var content = new ContentLibrary(typeof(SampleParts).Assembly);
        foreach (var (path, text) in files)
            content.AddText(path, text);
        return content;
    }
}
