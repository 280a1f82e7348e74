namespace Tidemark.Game;

/// <summary>The mat on which the hero exchanges shells.</summary>
public sealed class ChangeScreenTrigger : ScreenTrigger<ExchangeShellScreen, ExchangeShellScreen.Parameters>
{
    [Authored(Names = typeof(TextNames))] private string _captionText = "change_shells_key";
    [Authored] private List<ResourceType> _resourceTypes = [];
    [Authored] private ResourceType _resourceTypeToConvert = ResourceType.None;
    [Authored] private bool _forceMultyConverter;           // whether the exchange is open from the beginning

    /// <summary>The kinds of shells that the player can exchange here.</summary>
    public IReadOnlyList<ResourceType> ResourceTypes => _resourceTypes;

    protected override bool CanOpen => _forceMultyConverter || GameSaveData.Current.IsMultiConverterEnabled;
    protected override ExchangeShellScreen.Parameters Parameters => new(_resourceTypes, _resourceTypeToConvert, _captionText);
}
