namespace Tidemark.Game;

/// <summary>Checks that the settings have upgrades for every gem mine.</summary>
internal sealed class GemMineCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        var levels = content.TextsOf<GameSettings.SpecialMineSettings>("resourceType").ToHashSet();
        return content.ValuesOf<GameSettings.ResourceMineDescriptor>("resourceType").Where(mine => !levels.Contains(mine.Text))
            .Select(mine => mine.Mistake($"'specialMineSettings' needs the levels of the mine for {mine.Text}."));
    }
}
