namespace Tidemark.Game;

/// <summary>Checks that an island lists each kind of thing that its missions must find.</summary>
internal sealed class IslandMissionsSetCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        var names = content.TextsOf<MissionsList>("levelName").ToHashSet();
        var islands = content.Trees.Where(tree => names.Contains(tree.Root.Name)).ToArray();
        return
        [
            .. FindLeftOut<IslandMissionLink>("missionLinks"),
            .. FindLeftOut<LimitedResourceReceiverBase>("resourceReceivers"),
            .. FindLeftOut<BaseResourceEmitter>("resourceEmitters"),
            .. FindLeftOut<ResourceHole>("holes"),
            .. FindLeftOut<ResourceSpawnPoint>("shells"),
            .. FindLeftOut<ResourceMine>("mines"),
            .. FindLeftOut<SpecialResourceMine>("specialMines"),
            .. FindLeftOut<BaseProcessingFactory>("factories"),
            .. FindLeftOut<CaveGate>("caves"),
        ];

        IEnumerable<ContentError> FindLeftOut<T>(string list) where T : Component
        {
            var written = content.ValuesOf<IslandMissionsSet>(list).Select(value => value.File).ToHashSet();
            return islands.Where(island => !written.Contains(island.Path) && island.Root.GetComponentInChildren<T>(includeInactive: true) is not null)
                .Select(island => content.MistakeAt(island.Path, nameof(IslandMissionsSet), $"'{list}: ~/*' is missing, so no mission finds what there is of it here."));
        }
    }
}
