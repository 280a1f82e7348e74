namespace Tidemark.Game;

/// <summary>The beach at night, where the king of the octopuses goes home into his cave.</summary>
public sealed class Intro1Script : BaseIntroScript
{
    private const int Wood = 20;
    private const float ViewTime = 3;                       // seconds

    [Authored] private Transform _target = null!;
    [Authored] private IntroNPCOctopulusWithEscort _octopulusWithEscort = null!;

    protected override IEnumerator<Wait> ScriptCoroutine()
    {
        // A player who closed the game in this scene has the wood already.
        if (GameSaveData.Current.Backpack.GetResource(ResourceType.Wood) == 0)
            GameSaveData.Current.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, Wood, "intro_1");
        _octopulusWithEscort.Go();
        yield return Wait.For(FocusTargetCoroutine(_target, ViewTime));
    }
}
