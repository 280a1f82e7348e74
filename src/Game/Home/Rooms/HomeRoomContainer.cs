using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>How the player has furnished one room.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class HomeRoomContainer
{
    /// <summary>Where each piece stands, by its product id.</summary>
    [JsonProperty("_interiorObjects")] public Dictionary<string, ObjectPose> InteriorObjects { get; private set; } = [];

    /// <summary>The id of the floor; null until <see cref="UseDefaults"/> is called.</summary>
    [JsonProperty("_floor")] public string? Floor { get; set; }

    /// <summary>The id of the walls; null until <see cref="UseDefaults"/> is called.</summary>
    [JsonProperty("_walls")] public string? Walls { get; set; }

    /// <summary>Gives the room the plain floor and walls if it has none yet.</summary>
    public void UseDefaults(string floor, string walls)
    {
        Floor ??= floor;
        Walls ??= walls;
    }

    public void SetRoomData(IReadOnlyList<InteriorObject> pieces, string floor, string walls)
    {
        InteriorObjects.Clear();
        foreach (var piece in pieces)
            InteriorObjects[piece.Type] = piece.SettledPose;
        (Floor, Walls) = (floor, walls);
    }
}
