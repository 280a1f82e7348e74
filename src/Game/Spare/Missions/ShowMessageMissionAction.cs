namespace Tidemark.Game;

/// <summary>Lets somebody say something until <see cref="HideMessageMissionAction"/> ends it.</summary>
public sealed class ShowMessageMissionAction : IslandAdditionalMissionAction
{
    [Authored(IsMain = true, Names = typeof(TextNames))] private string _message = "";      // the text key
    [Authored] private Transform? _anchor;

    public Message? Message { get; private set; }

    public override void Execute() => Message = Message.Create(_anchor, _message);
}
