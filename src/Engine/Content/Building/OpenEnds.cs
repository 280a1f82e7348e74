using System.Collections;

namespace Tidemark.Engine;

/// <summary>Finds required values that no file gives.</summary>
/// <param name="file">The file to which a missing value is reported when its exact place is not known.</param>
internal sealed class OpenEnds(ContentFile file, PlaceBook places, List<ContentError> errors)
{
    /// <summary>Looks through an object with all below it.</summary>
    public void Find(SceneObject place)
    {
        if (!IsWorthwhile())
            return;
        FindBelow(place);
    }

    /// <summary>Looks through what a file describes.</summary>
    public void Find(object described)
    {
        if (IsWorthwhile())
            FindIn(described, described.GetType().Name, (file, ContentPlace.Start));
    }

    /// <summary>Whether the file and those that it uses have no other mistakes: missing values are mostly their consequence.</summary>
    private bool IsWorthwhile() => file.Errors.Count == 0 && file.Uses.All(used => used.Errors.Count == 0);

    private void FindBelow(SceneObject place)
    {
        foreach (var component in place.Components)
        {
            if (component.Kind.Authored.Fields.Count > 0)
                FindIn(component, $"{component.GetType().Name} on '{place.Name}'", places.FindNearest(component) ?? (file, ContentPlace.Start));
        }
        foreach (var child in place.Transform.Children)
            FindBelow(child.SceneObject);
    }

    private void FindIn(object holder, string who, (ContentFile File, ContentPlace Place) where)
    {
        foreach (var field in AuthoredType.Of(holder.GetType()).Fields)
        {
            if (field.Type.IsValueType)
                continue;
            var value = field.Info.GetValue(holder);
            if (EngineObject.Exists(value))
                FindInRecords(value, field, who, where);
            else if (field.IsRequired)
                Report(where, $"{who} needs a value for '{field.Name}'.");
        }
    }

    private void FindInRecords(object value, AuthoredField field, string who, (ContentFile File, ContentPlace Place) where)
    {
        if (!field.HoldsRecords)
            return;
        foreach (var record in value is IDictionary map ? map.Values : value as IEnumerable ?? new[] { value })
        {
            if (record is not null && !record.GetType().IsValueType)
                FindIn(record, $"{record.GetType().Name} in {who}", places.Find(record) ?? where);
        }
    }

    private void Report((ContentFile File, ContentPlace Place) where, string message)
    {
        var error = new ContentError(where.File.Path, where.Place.Line, where.Place.Column, message);
        if (!errors.Contains(error))
            errors.Add(error);
    }
}
