namespace Tidemark.Game;

/// <summary>Asks for goods of several kinds to leave the bag, by selling or paying. It also counts what left while the mission did not run.</summary>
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
