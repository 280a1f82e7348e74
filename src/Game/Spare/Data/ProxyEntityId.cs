using System.Globalization;

namespace Tidemark.Game;

/// <summary>An id that also contains another object's id, the level and this object's position.</summary>
public sealed class ProxyEntityId : EntityId
{
    [Authored] private EntityId _reference = null!;

    private string? _proxyId;

    public override string Id => _proxyId ??= CreateId();

    private string CreateId()
    {
        var place = Transform.Position;
        return $"{OwnId}_{_reference.Id}_{SceneObject.Scene?.Name}_({Write(place.X)}, {Write(place.Y)}, {Write(place.Z)})";
    }

    // Written the same in every language, and without "-0.0", or the save would not find the object again.
    private static string Write(float value) => value.ToString("F1", CultureInfo.InvariantCulture) is var text && text == "-0.0" ? "0.0" : text;
}
