namespace Tidemark.Game;

/// <summary>An area that lists the characters in it who fight on certain sides.</summary>
public class SimpleCharacterHealthTrigger : BehaviourTrigger<CharacterHealth>
{
    /// <summary>The ids of the sides that count, in one text.</summary>
    [field: Authored(IsMain = true, Names = typeof(FighterNames))] public string TargetMask { get; set; } = "";

    protected override bool IsValid(CharacterHealth target) => TargetMask.Contains(target.Id, StringComparison.Ordinal);
}
