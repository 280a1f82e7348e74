namespace Tidemark.Game;

/// <summary>The place at which shells are exchanged. Unless it is open from the beginning, it opens once the player has found goods other than wood and shells.</summary>
public sealed class ChangeScreenTrigger : ScreenTrigger<ExchangeShellScreen, ExchangeShellScreen.Parameters>
{
    [Authored(Names = typeof(TextNames))] private string _captionText = "change_shells_key";
    [Authored] private List<ResourceType> _resourceTypes = [];
    [Authored] private ResourceType _resourceTypeToConvert = ResourceType.None;
    [Authored] private bool _forceMultyConverter;           // open from the beginning

    /// <summary>The goods that are taken here.</summary>
    public IReadOnlyList<ResourceType> ResourceTypes => _resourceTypes;

    protected override bool CanOpen => _forceMultyConverter || GameSaveData.Current.IsMultiConverterEnabled;
    protected override ExchangeShellScreen.Parameters Parameters => new(_resourceTypes, _resourceTypeToConvert, _captionText);
}
