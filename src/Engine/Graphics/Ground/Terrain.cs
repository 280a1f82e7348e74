using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The form of the ground for one set of risen lands: heights, shores and layers.</summary>
internal sealed class Terrain
{
    /// <summary>Metres of depth at which the beach ends under the sea.</summary>
    public const float Depth = 1.6f;

    private const float Far = 1000;

    /// <summary>Metres that people on top of a cliff keep from its rim.</summary>
    private const float FromRim = 0.3f;

    /// <summary>Metres that people at the foot of a cliff keep from its side.</summary>
    private const float FromSide = 0.15f;

    /// <summary>Metres. A higher step is a cliff, which nobody can climb.</summary>
    private const float HighestStep = 0.4f;

    /// <summary>
    /// Metres. Counts in place of <see cref="HighestStep"/> on an island whose lands rise from the sea one by one.
    /// There <see cref="GroundTable"/> raises the sand below lower steps, so that people can climb them.
    /// </summary>
    private const float HighestBank = 0.55f;

    /// <summary>Metres more that feet keep from the side of a rough cliff, as parts of it stand out.</summary>
    private const float Bulge = 0.15f;

    /// <summary>A <see cref="NavGrid"/> cell counts as wholly free if its middle has so many metres of room.</summary>
    private const float Roomy = NavGrid.Side / 2;

    private readonly List<(string Land, GroundShape Shape)> _risen = [];
    private readonly AreaField? _sunken;
    private readonly AreaField[][] _paths;
    private readonly float _wading;

    /// <param name="risen">The lands above the sea; null for all lands.</param>
    public Terrain(GroundRecipe recipe, IReadOnlyCollection<string>? risen = null)
    {
        Recipe = recipe;
        Bottom = recipe.Sea - Depth;
        // Land without a beach ends in a rim, from which feet keep away.
        _wading = recipe.Layers is [{ Slope: <= 0 }, ..] ? -FromRim : recipe.Wading;
        var sunken = new List<GroundShape>();
        foreach (var (name, shapes) in recipe.Lands)
        {
            if (risen is null || risen.Contains(name))
                _risen.AddRange(shapes.Select(shape => (name, shape)));
            else
                sunken.AddRange(shapes);
        }
        // The sunken lands show as one shoal with the rough border of the later beach, or their boxes would be seen.
        if (sunken.Count > 0 && recipe.Layers.Count > 0)
            _sunken = new AreaField(JoinNeighbours(sunken), recipe.Layers[0], recipe);
        var lands = JoinNeighbours(_risen.Select(land => land.Shape));
        Layers = new AreaField[recipe.Layers.Count];
        for (var i = 0; i < Layers.Length; i++)
        {
            // A hill on land that still lies under the sea is not there yet.
            var (layer, coast) = (recipe.Layers[i], i > 0 && recipe.Lands.Count > 0 ? Layers[0] : null);
            Layers[i] = layer.Shape.Count > 0 ? new AreaField(layer.Shape, layer, recipe, coast) : new AreaField(lands, layer, recipe);
        }
        // Paint stays in its place whatever lands have risen, so its borders are found only once, for the whole island.
        Painted = risen is not null ? recipe.Whole.Painted
            : recipe.Layers.SelectMany(layer => layer.Paint).Where(paint => paint.Shape.Count > 0).ToDictionary(paint => paint, paint => new AreaField(paint.Shape, paint, recipe));
        _paths = [.. recipe.Layers.Select(layer => layer.Paint.Where(paint => paint.Shape.Count > 0 && !paint.IsOvergrown).Select(paint => Painted[paint]).ToArray())];
    }

    public GroundRecipe Recipe { get; }

    /// <summary>The borders of the layers, from the bottom up.</summary>
    public AreaField[] Layers { get; }

    /// <summary>The borders of the paints that have an area of their own.</summary>
    public IReadOnlyDictionary<GroundPaint, AreaField> Painted { get; }

    /// <summary>The lowest height there is.</summary>
    public float Bottom { get; }

    /// <summary>Metres to the waterline; negative on land.</summary>
    public float Shore(Vector2 place) => Layers.Length > 0 ? Layers[0].At(place) : Far;

    /// <summary>Whether the sea leaves room to stand in the <see cref="NavGrid"/> cell around a place. Cliffs further inland do not matter.</summary>
    public bool IsLand(Vector2 place) => Shore(place) < _wading + Roomy;

    /// <summary>Metres to the nearest spot where nobody can stand, such as a cliff; negative on such a spot. Cliffs further away than <see cref="Roomy"/> are not counted.</summary>
    public float Room(Vector2 place)
    {
        var room = _wading - Shore(place);
        for (var layer = Layers.Length - 1; layer > 0 && room > -Roomy; layer--)
        {
            var distance = Layers[layer].At(place);
            if (distance < -FromRim - Roomy)
                break;
            var beside = distance < 0 ? -distance - FromRim : distance - Foot(layer);
            if (beside < MathF.Min(room, Roomy) && IsCliff(layer, place - Layers[layer].Outward(place) * distance))
                room = beside;
        }
        return room;
    }

    /// <summary>True when there is room everywhere around a place, false when there is none; null where it may differ.</summary>
    public bool? HasRoomAround(Vector2 middle, float radius)
    {
        var (shore, change) = (Shore(middle) - _wading, Layers.Length > 0 ? radius * Layers[0].Steepness : 0);
        if (shore > change + Roomy)
            return false;
        if (shore > -change - Roomy)
            return null;
        for (var layer = Layers.Length - 1; layer > 0; layer--)
        {
            (var distance, change) = (Layers[layer].At(middle), radius * Layers[layer].Steepness + Roomy);
            if (distance < -FromRim - change)
                break;
            if (distance < change + Foot(layer))
                return null;
        }
        return true;
    }

    /// <summary>Metres to the nearest land that still lies under the sea.</summary>
    public float SunkenLand(Vector2 place) => _sunken?.At(place) ?? Far;

    public float Height(Vector2 place) => HeightBelow(Layers.Length, place);

    /// <summary>The height of the ground that a layer stands on.</summary>
    public float HeightBelow(int index, Vector2 place)
    {
        for (var layer = index - 1; layer >= 0; layer--)
        {
            if (Recipe.Layers[layer].Slope > 0 || Layers[layer].At(place) < 0)
                return LayerHeight(layer, place);
        }
        return Bottom;
    }

    /// <summary>The height everywhere around a place, or null where it may differ.</summary>
    public float? HeightAround(Vector2 middle, float radius)
    {
        for (var layer = Layers.Length - 1; layer >= 0; layer--)
        {
            var (distance, change) = (Layers[layer].At(middle), radius * Layers[layer].Steepness);
            if (Recipe.Layers[layer].Slope > 0)
                return distance - change > Depth / Recipe.Layers[layer].Slope ? Bottom : null;
            if (distance < -change)
                return Recipe.Layers[layer].Height;
            if (distance < change)
                return null;
        }
        return Bottom;
    }

    /// <summary>The height of one layer's sheet, whatever lies on it.</summary>
    public float LayerHeight(int index, Vector2 place)
    {
        var layer = Recipe.Layers[index];
        if (layer.Slope <= 0)
            return layer.Height;
        var rise = -Layers[index].At(place) * layer.Slope;
        // Above the water the slope eases out towards the layer's height.
        var most = MathF.Max(layer.Height - Recipe.Sea, 0.01f);
        return MathF.Max(Bottom, Recipe.Sea + (rise < 0 ? rise : most * (1 - MathF.Exp(-rise / most))));
    }

    /// <summary>Whether a place on a layer keeps its distance from the layer's border, from higher layers and from paths.</summary>
    public bool IsOpen(int layer, Vector2 place, float margin)
    {
        if (layer < 0 || Layers[layer].At(place) > -margin)
            return false;
        for (var above = layer + 1; above < Layers.Length; above++)
        {
            if (Layers[above].At(place) < margin)
                return false;
        }
        foreach (var path in _paths[layer])
        {
            if (path.At(place) < margin / 2)
                return false;
        }
        return true;
    }

    /// <summary>How much the sides of higher layers darken the ground at their feet, from 0 to 1.</summary>
    public float SideShade(Vector2 place)
    {
        var shade = 0f;
        for (var i = 1; i < Layers.Length; i++)
        {
            var distance = Layers[i].At(place);
            // The ground under a leaning side is hidden, and its shade would bleed onto the rim above.
            if (distance <= MathF.Min(0.25f, Recipe.Layers[i].Lean))
            {
                shade = 0;
                continue;
            }
            var reach = 0.25f + (Recipe.Layers[i].Height - Recipe.Layers[i - 1].Height) * 0.45f;
            var near = Math.Clamp(1 - distance / reach, 0, 1);
            shade = MathF.Max(shade, 0.55f * near * near);
        }
        return shade;
    }

    /// <summary>The name of the nearest land that has risen; "" on a ground without lands.</summary>
    public string Owner(Vector2 place)
    {
        var (owner, nearest) = ("", Far);
        foreach (var (name, shape) in _risen)
        {
            if (shape.Distance(place) is var distance && distance < nearest)
                (owner, nearest) = (name, distance);
        }
        return owner;
    }

    /// <summary>Metres from the rim of a side out to the first place where somebody can stand below it.</summary>
    private float Foot(int layer) => Recipe.Layers[layer].Lean + (Recipe.Layers[layer].Lip is null ? 0 : Bulge) + FromSide;

    private bool IsCliff(int layer, Vector2 rim) =>
        Recipe.Layers[layer].Slope <= 0 && Recipe.Layers[layer].Height - HeightBelow(layer, rim) > (Recipe.Lands.Count > 0 ? HighestBank : HighestStep);

    /// <summary>Adds a piece of land across each border that two lands share, or the seam between them would count as a shore.</summary>
    private static List<GroundShape> JoinNeighbours(IEnumerable<GroundShape> shapes)
    {
        var lands = shapes.ToList();
        var patches = GroundShape.Patches(lands).Distinct().ToArray();
        for (var i = lands.Count - 1; i > 0; i--)
        {
            for (var j = 0; j < i; j++)
            {
                if (GroundShape.Seam(lands[i], lands[j]) is { } seam)
                    lands.Add(seam);
            }
        }
        lands.AddRange(patches);
        return lands;
    }
}
