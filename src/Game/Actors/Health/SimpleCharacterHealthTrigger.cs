namespace Tidemark.Game;

/// <summary>An area that knows all of some sides of a fight who are in it.</summary>
public class SimpleCharacterHealthTrigger : BehaviourTrigger<CharacterHealth>
{
    /// <summary>The ids that count, in one text.</summary>
    [field: Authored(IsMain = true, Names = typeof(FighterNames))] public string TargetMask { get; set; } = "";

    protected override bool IsValid(CharacterHealth target) => TargetMask.Contains(target.Id, StringComparison.Ordinal);
}
