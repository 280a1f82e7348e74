using System.Globalization;

namespace Tidemark.Game;

/// <summary>Writes the day on which the subscription ends, as it was known when the subscription began or the game started.</summary>
public sealed class SubscriptionStatusViewer : SubscriptionListener
{
    [Authored] private Text _vipActiveTime = null!;

    protected override void Refresh()
    {
        base.Refresh();
        _vipActiveTime.Value = SubscriptionHandler.Instance?.ExpirationDate.ToString("dd MMM yyyy", CultureInfo.CurrentCulture) ?? "";
    }
}
