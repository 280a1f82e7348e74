using System.Collections;

namespace Tidemark.Engine;

internal sealed partial class ValueReader
{
    /// <summary>The items in the file replace all items that the field had before. A single value counts as a list of one.</summary>
    private bool TryReadList(Type type, ContentNode node, SceneObject? owner, out object? value)
    {
        var itemType = ValueShapes.ItemOf(type);
        var isReference = ValueShapes.Of(itemType) == ValueShape.Reference;
        var read = new List<object?>();
        var isWhole = true;
        foreach (var item in node.Items ?? (node.IsEmpty ? [] : [node]))
        {
            if (isReference && ReferenceReader.MeansAll(item.Text))
                isWhole &= References.FindAll(itemType, item.Text!, item.Place, owner, read);
            else if (TryReadItem(itemType, item, owner, null, out var one))
                read.Add(one);
            else
                isWhole = false;
        }
        if (isReference)
            isWhole &= NamesAllCopies(node, read);
        var items = Array.CreateInstance(itemType, read.Count);
        for (var i = 0; i < read.Count; i++)
            items.SetValue(read[i], i);
        value = type.IsArray ? items : Activator.CreateInstance(type, items);
        return isWhole;
    }

    /// <summary>With <c>at</c> an object can be placed several times, but its path leads only to the first copy. This reports a list that leaves out the other copies.</summary>
    private bool NamesAllCopies(ContentNode node, List<object?> read)
    {
        var things = read.ConvertAll(static one => one as SceneObject ?? (one as Component)?.SceneObject);
        foreach (var thing in things)
        {
            if (thing?.Transform.Parent?.SceneObject.FindChild($"{thing.Name} 2") is { } second && !things.Contains(second))
                return Fail(node, $"This leaves out '/{second.Name}'. To mean all copies, put them below one object and write its path with '/*'.");
        }
        return true;
    }

    /// <summary>Changes only the entries that the file names. The field keeps its other entries.</summary>
    private bool TryReadMap(Type type, ContentNode node, SceneObject? owner, object? present, out object? value)
    {
        var map = (IDictionary)(present ?? Activator.CreateInstance(type)!);
        value = map;
        if (node.Entries is null && !node.IsEmpty)
            return Fail(node, "Expected names with values.");
        var keyType = type.GetGenericArguments()[0];
        var valueType = ValueShapes.ItemOf(type);
        foreach (var entry in node.Entries ?? [])
        {
            var keyNode = new ContentNode(entry.Place) { Text = entry.Key };
            if (TryRead(keyType, keyNode, owner, null, out var key) && TryReadItem(valueType, entry.Value, owner, map[key!], out var one))
                map[key!] = one;
        }
        return true;
    }

    private bool TryReadItem(Type type, ContentNode node, SceneObject? owner, object? present, out object? value)
    {
        // A record may have nothing written in it.
        if (node.IsEmpty && ValueShapes.Of(type) == ValueShape.Record)
            node = new ContentNode(node.Place) { Entries = [] };
        return TryRead(type, node, owner, ValueShapes.Of(type) is ValueShape.Record or ValueShape.Map ? present : null, out value);
    }

    private bool TryReadCurve(ContentNode node, out object? value)
    {
        value = null;
        if (node.Text == "linear")
        {
            value = Curve.Linear;
            return true;
        }
        if (node.Text is not null && PlainValue.Parse(typeof(float), node.Text) is float level)
        {
            value = new Curve((0, level, 0));
            return true;
        }
        var points = new List<(float Time, float Value, float? Slope)>();
        Span<float> numbers = stackalloc float[3];
        foreach (var item in node.Items ?? [])
        {
            var count = PlainValue.ReadNumbers(item.Text, numbers);
            if (count < 2)
                return Fail(item, "A point of a curve is a time and a value, such as '0.5 1', and may have a slope.");
            if (points.Count > 0 && points[^1].Time >= numbers[0])
                return Fail(item, "The times of a curve must rise.");
            points.Add((numbers[0], numbers[1], count == 3 ? numbers[2] : null));
        }
        if (points.Count == 0)
            return Fail(node, "A curve is a list of points such as [0 0, 0.5 1.2, 1 1], one number, or 'linear'.");
        value = new Curve([.. points]);
        return true;
    }
}
