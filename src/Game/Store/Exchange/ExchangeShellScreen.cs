namespace Tidemark.Game;

/// <summary>Gives gold for shells.</summary>
public sealed class ExchangeShellScreen : BaseExchangeScreen<ExchangeShellScreen, ExchangeShellScreen.Parameters, ExchangeShellElement>
{
    [Authored] private LocalizedTextModule _caption = null!;

    protected override void OnLoaded(Parameters parameters)
    {
        _caption.Key = parameters.CaptionText;
        var rates = parameters.ResourceTypes.Select(type => GameSettings.Instance.GetShellsExchangeRates().FirstOrDefault(rate => rate.TypeFrom == type)).ToList();
        ShowRates(rates, static (row, rate) => row.Initialize(rate));
        ShowHeld(rates.ConvertAll(rate => rate?.TypeFrom ?? ResourceType.None));
        base.OnLoaded(parameters);
    }

    /// <param name="ResourceTypes">The goods that are taken, from the top.</param>
    /// <param name="ResourceTypeToConvert">
    /// What the place in the level gives. The screen does not read it, but shows the rates of the settings.
    /// </param>
    /// <param name="CaptionText">The key of the title.</param>
    public sealed record Parameters(IReadOnlyList<ResourceType> ResourceTypes, ResourceType ResourceTypeToConvert, string CaptionText);
}
