namespace Tidemark.Game;

/// <summary>The place at which the player exchanges gems.</summary>
public sealed class ExchangeScreenTrigger : ScreenTrigger<ExchangeScreen, ExchangeScreen.Parameters>
{
    [Authored] private List<ResourceType> _resourceTypes = [];
    [Authored] private ResourceType _resourceTypeToConvert = ResourceType.None;

    protected override ExchangeScreen.Parameters Parameters => new(_resourceTypes, _resourceTypeToConvert);
}
