namespace Tidemark.Game;

/// <summary>Turns gems into rarer ones.</summary>
public sealed class ExchangeScreen : BaseExchangeScreen<ExchangeScreen, ExchangeScreen.Parameters, ExchangeElement>
{
    private static readonly ResourceType[] Gems = [ResourceType.Crystal, ResourceType.Ruby, ResourceType.Emerald, ResourceType.Sapphire];

    protected override void OnLoaded(Parameters parameters)
    {
        ShowRates(GameSettings.Instance.GetGemsExchangeRates(), static (row, rate) => row.Initialize(rate));
        ShowHeld(Gems);
        base.OnLoaded(parameters);
    }

    /// <summary>The screen ignores these values. It shows the rates from the settings.</summary>
    public sealed record Parameters(IReadOnlyList<ResourceType> ResourceTypes, ResourceType ResourceTypeToConvert);
}
