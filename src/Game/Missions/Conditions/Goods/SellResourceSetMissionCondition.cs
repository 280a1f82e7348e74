namespace Tidemark.Game;

/// <summary>Asks the player to sell or pay goods of several kinds. Whatever leaves his backpack counts, even if he throws it away.</summary>
public sealed class SellResourceSetMissionCondition : ResourceSetMissionCondition
{
    private int _total;

    protected override void OnInitialize()
    {
        _total = Save.GetTutorialAdditionalStateValue(TutorialId) is var stored and > 0 ? stored : GetTotal();
        Watch();
        Count();
    }

    protected override void OnTotalChanged(string placement) => Count();

    private void Count()
    {
        var (total, before) = (GetTotal(), _total);
        _total = total;
        Save.SetTutorialAdditionalStateValue(TutorialId, total);
        if (total < before)
            CurrentValue += before - total;
    }
}
