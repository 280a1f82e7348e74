using System.Globalization;

namespace Tidemark.Game;

/// <summary>Numbers the objects that are created during the game, so that each has an id of its own.</summary>
public sealed class DynamicEntityIdsController : Singleton<DynamicEntityIdsController>
{
    public const string DefaultDynamicIdPrefix = "GeneratedId";
    public const char DefaultIdSeparator = '_';

    private readonly Dictionary<string, HashSet<int>> _dynamicEntityIds = [];

    /// <summary>The number at the end of an id; -1 for one without.</summary>
    public static int GetEntityIdIndex(EntityId entity)
    {
        var number = entity.Id.AsSpan(entity.Id.LastIndexOf(DefaultIdSeparator) + 1);
        return int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out var index) ? index : -1;
    }

    /// <summary>Makes an id with the smallest free number. The number stays free until <see cref="AddDynamicEntityId"/> is called.</summary>
    public string GenerateEntityId(DynamicEntityId entity)
    {
        var number = 0;
        if (_dynamicEntityIds.TryGetValue(BaseOf(entity), out var taken))
        {
            while (taken.Contains(number))
                number++;
        }
        return $"{BaseOf(entity)}{DefaultIdSeparator}{number}";
    }

    public void AddDynamicEntityId(DynamicEntityId entity)
    {
        if (entity.Index < 0)
            return;
        if (!_dynamicEntityIds.TryGetValue(BaseOf(entity), out var taken))
            _dynamicEntityIds.Add(BaseOf(entity), taken = []);
        taken.Add(entity.Index);
    }

    public void RemoveDynamicEntityId(DynamicEntityId entity) => _dynamicEntityIds.GetValueOrDefault(BaseOf(entity))?.Remove(entity.Index);

    private static string BaseOf(DynamicEntityId entity) => string.IsNullOrEmpty(entity.BaseID) ? DefaultDynamicIdPrefix : entity.BaseID;
}
