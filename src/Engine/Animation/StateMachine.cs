using System.Globalization;

namespace Tidemark.Engine;

/// <summary>The states of a <see cref="FigureAnimation"/>, for all figures that use it.</summary>
internal sealed class StateMachine
{
    private readonly Dictionary<int, int> _parameters = [];
    private readonly Dictionary<string, State> _states = [];

    /// <exception cref="FormatException">The animation names something that does not exist, or a speed cannot be read.</exception>
    public StateMachine(FigureAnimation animation)
    {
        LayerNames = ["", .. animation.Layers.Keys];
        foreach (var (name, recipe) in animation.States)
        {
            var clip = animation.Clips.GetValueOrDefault(recipe.Clip) ?? throw Unknown("clip", recipe.Clip, animation.Clips.Keys);
            var layer = Array.IndexOf(LayerNames, recipe.Layer ?? "");
            if (layer < 0)
                throw Unknown("layer", recipe.Layer!, animation.Layers.Keys);
            var (speed, factor) = ReadSpeed(recipe.Speed);
            var (windUp, windUpEnd) = recipe.WindUp is null ? (null, 0) : ReadSpeed(recipe.WindUp);
            _states.Add(name, new State(name, clip, layer)
            {
                Blend = recipe.Blend,
                HasEnd = recipe.Stays || recipe.Next is not null,
                Speed = factor,
                SpeedParameter = speed is null ? -1 : ParameterFor(speed),
                ShareParameter = recipe.Share is null ? -1 : ParameterFor(recipe.Share),
                WindUpParameter = windUp is null ? -1 : ParameterFor(windUp),
                WindUpEnd = windUpEnd,
            });
        }
        foreach (var (name, recipe) in animation.States)
        {
            _states[name].Next = recipe.Next is null ? null : Find(recipe.Next);
            _states[name].Ways = Ways(recipe.To);
        }
        Any = Ways(animation.Any);
        InitialValues = new float[_parameters.Count];
        foreach (var (name, value) in animation.Parameters)
        {
            if (FindParameter(Animator.Id(name)) is >= 0 and var index)
                InitialValues[index] = value;
        }
        Start = animation.States.Count > 0 ? _states[animation.States.First().Key] : null;
    }

    /// <summary>The first layer moves all joints and has no name.</summary>
    public string[] LayerNames { get; }

    /// <summary>The transitions that are possible from every state.</summary>
    public Way[] Any { get; }
    public State? Start { get; }

    /// <summary>The values of the parameters before anybody sets them.</summary>
    public float[] InitialValues { get; }

    public State? FindState(string name) => _states.GetValueOrDefault(name);

    /// <summary>The index in <see cref="InitialValues"/>; -1 if the animation does not use the parameter.</summary>
    public int FindParameter(int id) => _parameters.GetValueOrDefault(id, -1);

    private int ParameterFor(string name)
    {
        var id = Animator.Id(name);
        if (!_parameters.TryGetValue(id, out var index))
            _parameters.Add(id, index = _parameters.Count);
        return index;
    }

    private (string? Parameter, float Factor) ReadSpeed(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words is [var only] && TryNumber(only, out var number))
            return (null, number);
        if (words is [var name])
            return (name, 1);
        return words is [var parameter, var factor] && TryNumber(factor, out number) ? (parameter, number)
            : throw new FormatException($"'{text}' is not a speed: a number, a parameter, or both as in 'Direct 0.5'.");

        static bool TryNumber(string word, out float number) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
    }

    private Way[] Ways(Dictionary<string, Condition> recipes) =>
        [.. recipes.SelectMany(way => way.Value.Alternatives.Select(terms => new Way(Find(way.Key), [.. terms.Select(term => (ParameterFor(term.Parameter), term))])))];

    private State Find(string name) => FindState(name) ?? throw Unknown("state", name, _states.Keys);

    private static FormatException Unknown(string kind, string name, IEnumerable<string> known) =>
        new($"There is no {kind} '{name}'.{Suggestion.For(name, known)}");

    /// <summary>A transition to a state.</summary>
    public sealed class Way(State to, (int Parameter, Condition.Term Term)[] terms)
    {
        public State To { get; } = to;
        public (int Parameter, Condition.Term Term)[] Terms { get; } = terms;
    }

    public sealed class State(string name, Clip clip, int layer)
    {
        public string Name { get; } = name;
        public Clip Clip { get; } = clip;
        public int Layer { get; } = layer;
        public float Blend { get; init; }

        /// <summary>Whether the clip plays only once.</summary>
        public bool HasEnd { get; init; }
        public float Speed { get; init; }
        public int SpeedParameter { get; init; }
        public int ShareParameter { get; init; }

        /// <summary>The index of the <see cref="StateRecipe.WindUp"/> parameter; -1 if there is none.</summary>
        public int WindUpParameter { get; init; }
        public float WindUpEnd { get; init; }
        public State? Next { get; set; }
        public Way[] Ways { get; set; } = [];
    }
}
