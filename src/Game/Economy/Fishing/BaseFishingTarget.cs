namespace Tidemark.Game;

/// <summary>Somebody who can fish: the hero as he swims, or in his boat.</summary>
public abstract class BaseFishingTarget : Component, ITriggerTarget
{
    [Authored] private CharacterToolController? _toolController;
    [Authored] private CharacterAnimator? _fisher;
    [Authored] private MessageInfoHandlerResource? _messageInfoHandlerResource;
    [Authored] private int _fishingPower;                       // the level of the rod in the boat, and always 0 for a swimmer; at 0 the fisher takes no rod into his hands

    public event Action<ITriggerTarget>? Disabled;

    /// <summary>Whether the fisher has his rod in his hands.</summary>
    public bool FishingStarted { get; private set; }

    /// <summary>In how many fishing places the fisher is at once.</summary>
    public int InteractionCounter { get; set; }

    public int FishingPower { get => _fishingPower; set => _fishingPower = value; }

    /// <summary>Shows messages over the fisher's head, such as that he needs a rod.</summary>
    public MessageInfoHandlerResource? MessageInfoHandlerResource => _messageInfoHandlerResource;

    protected CharacterToolController? ToolController => _toolController;
    protected CharacterAnimator? Fisher => _fisher;

    public virtual void BeginFishing() => Fish(true, CharacterAction.UseFishingRod);
    public virtual void EndFishing() => Fish(false, CharacterAction.None);

    protected override void OnDisabled() => Disabled?.Invoke(this);

    private void Fish(bool value, CharacterAction tool)
    {
        if (_fishingPower <= 0)
            return;
        FishingStarted = value;
        _toolController?.SelectTool(tool);
    }
}
