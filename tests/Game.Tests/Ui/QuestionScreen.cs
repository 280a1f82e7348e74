namespace Tidemark.Game.Tests;

/// <summary>A screen that asks something and hands the answer back.</summary>
public sealed class QuestionScreen : UIScreen<QuestionScreen, QuestionScreen.Input, string>
{
    public string? Question { get; private set; }

    public sealed record Input(string Question);

    public void Answer(string answer) => Close(answer);

    protected override void OnLoaded(Input parameters)
    {
        Question = parameters.Question;
        base.OnLoaded(parameters);
    }
}
