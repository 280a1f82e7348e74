namespace Tidemark.Game;

/// <summary>Asks the player to open the editor for flags. At the flagpole a hand points at the button for that.</summary>
public sealed class IslandNameFlagMissionCondition : MissionCondition
{
    private const float LookTime = 0.1f;                    // seconds between two checks whether the button is there

    private Routine? _watch;
    private ClickTutorial.Params? _hint;                    // what the hand points at for this mission

    protected override void OnInitialize()
    {
        Save.VavazovoScreenWasShown += ForceComplete;
        if (IslandNames.FindChosen(Save.LastIslandLocation) is not null || Save.GetIslandFlagData(Save.LastIslandLocation)?.LooksLike(new FlagDataContainer()) == false)
            ForceComplete();
        _watch = StartRoutine(Watch());
    }

    protected override void OnDeInitialize()
    {
        StopRoutine(_watch);
        StopPointing();
        Save.VavazovoScreenWasShown -= ForceComplete;
        _watch = null;
    }

    private IEnumerator<Wait> Watch()
    {
        while (!WasPerformed)
        {
            if (World.Find<FlagNameScreenButtonFactory>()?.ActiveProducts is not [{ IsSeen: true } button, ..])
                StopPointing();
            else if (TutorialController.Instance is { ClickTutorial: { CurrentParams: null } hand })
                hand.Show(_hint = new ClickTutorial.BindToUiObject { Target = button.Target, Offset = ClickTutorial.BelowMiddle });
            yield return Wait.Seconds(LookTime);
        }
        StopPointing();
    }

    private void StopPointing()
    {
        if (_hint is not null && TutorialController.Instance is { ClickTutorial: var hand } && hand.CurrentParams == _hint)
            hand.Hide();
        _hint = null;
    }
}
