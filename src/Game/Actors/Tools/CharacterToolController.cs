namespace Tidemark.Game;

/// <summary>Shows the tool that belongs to the present action, and sets the walk that goes with the tool.</summary>
public sealed class CharacterToolController : Component
{
    [Authored(IsMain = true)] private List<CharacterTool> _tools = [];
    [Authored] private CharacterAttackTriggerSet? _characterAttackTriggerSet;
    [Authored] private CharacterAnimator? _characterAnimator;
    [Authored] private CharacterPetController? _characterPetController;
    [Authored] private PlayerCharacter? _playerCharacter;
    [Authored] private CharacterAction _characterWalkingState = CharacterAction.None;       // the character's usual walk

    public CharacterTool? Selected { get; private set; }

    public void SelectTool(CharacterAction action)
    {
        Selected = null;
        foreach (var tool in _tools)
        {
            if (tool.Select(action) && !tool.DontSelect)
                Selected = tool;
        }
        _characterAttackTriggerSet?.OnToolSelected(Selected);
        if (Selected is { CharacterWalkingState: not CharacterAction.None and var walking } && walking != _characterWalkingState
            && _characterPetController is not { IsOnPet: true } && _playerCharacter is not { FisherState: true })
        {
            _characterAnimator?.DoCharacterAction(walking);
        }
    }

    public void SelectDefaultTool()
    {
        if (Selected is null)
            SelectTool(CharacterAction.UseAxe);
    }

    public void RemoveTool()
    {
        Selected = null;
        SelectTool(CharacterAction.None);
    }

    /// <summary>Seconds from the beginning of the action to the blow; 0 if no tool serves it.</summary>
    public float GetActionTime(CharacterAction action) => Find(action)?.CharacterActionTime ?? 0;

    public void SetToolActionTimeMultiplier(CharacterAction action, float multiplier) => Find(action)?.SetActionTimeMultiplier(multiplier);

    protected override void OnCreated()
    {
        if (_characterPetController is { Enabled: true })
            _characterPetController.Initialize();
        SelectDefaultTool();
    }

    private CharacterTool? Find(CharacterAction action) => _tools.Find(tool => tool.CharacterAction == action);
}
