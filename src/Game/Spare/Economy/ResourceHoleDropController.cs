using System.Numerics;

namespace Tidemark.Game;

/// <summary>What a dug hole gives: the first piece of equipment, or what the chances in the settings decide. The holes of the islands use <see cref="FossilResourceHoleDropController"/> instead.</summary>
public sealed class ResourceHoleDropController : ResourceDropController<ResourceHoleDropController>
{
    protected override IReadOnlyList<ResourceSpawnChance> Chances => GameSettings.Instance.HoleSpawnChances;
    protected override IReadOnlyList<ResourceSpawnAmount> ResourceSpawnAmounts => GameSettings.Instance.HoleSpawnAmounts;

    public override List<IBaseResource> DropContents(Vector3 position, string placement)
    {
        FeedbacksLibrary.Instance?.ChestOpened.Play();
        return FirstEquipment.TryDrop(position, placement) ?? base.DropContents(position, placement);
    }
}
