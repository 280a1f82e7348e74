using System.Globalization;

namespace Tidemark.Game;

/// <summary>Shows the day on which the subscription ends, as far as known.</summary>
public sealed class SubscriptionStatusViewer : SubscriptionListener
{
    [Authored] private Text _vipActiveTime = null!;

    protected override void Refresh()
    {
        base.Refresh();
        _vipActiveTime.Value = SubscriptionHandler.Instance?.ExpirationDate.ToString("dd MMM yyyy", CultureInfo.CurrentCulture) ?? "";
    }
}
