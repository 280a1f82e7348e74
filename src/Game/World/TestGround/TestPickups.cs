using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lays out a backpack and a pet. Each visit brings the next ones.</summary>
public sealed class TestPickups : ResourceCollectorTrigger
{
    private const float Distance = 1.6f;                // metres from the middle of the pad to the backpack, and to the pet

    private int _visits;

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        var (settings, side) = (GameSettings.Instance, new Vector3(Distance, 0, 0));
        BackpackResource.Create(settings.BackpackOrder[_visits % settings.BackpackOrder.Count], Transform.Position - side);
        CharacterPetResource.Create(settings.CharacterPetOrder[_visits % settings.CharacterPetOrder.Count], Transform.Position + side);
        _visits++;
    }
}
