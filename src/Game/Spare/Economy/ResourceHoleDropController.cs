using System.Numerics;

namespace Tidemark.Game;

/// <summary>Decides what a dug hole gives. The islands use <see cref="FossilResourceHoleDropController"/> instead.</summary>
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
