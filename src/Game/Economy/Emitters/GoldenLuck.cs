namespace Tidemark.Game;

/// <summary>Explains the first golden trees and rocks to the player: they give more of their usual goods, and no gold.</summary>
public sealed class GoldenLuck : Component
{
    private const string Preference = "golden_luck";
    private const int Times = 2;

    [Authored(IsMain = true)] private MessageHandler _message = null!;

    private bool _isTalking;

    public void Tell()
    {
        var times = World.Preferences.GetInt(Preference);
        if (_isTalking || times >= Times)
            return;
        _isTalking = true;
        World.Preferences.Set(Preference, times + 1);
        _message.ShowMassage(() => _isTalking = false);
    }
}
