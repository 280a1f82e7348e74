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

    /// <param name="ResourceTypes">The kinds of shells, one for each row.</param>
    /// <param name="ResourceTypeToConvert">Not used: the settings say what the player gets.</param>
    /// <param name="CaptionText">The key of the title.</param>
    public sealed record Parameters(IReadOnlyList<ResourceType> ResourceTypes, ResourceType ResourceTypeToConvert, string CaptionText);
}
